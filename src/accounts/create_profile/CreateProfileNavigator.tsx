import { useEffect, useState } from 'react';

import type { ScreenProps } from '@/core/routes/area';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { createProfileActions } from '@/core/store/createProfile';

/** Who owns a resident's account gave their name when they subscribed. */
function ownsResident() {
  const { resident, createProfile } = getState();
  return resident.residents.some((one) => one.primary_admin) || createProfile.residents.some((link) => link.owner);
}

/** The first set-up: name, picture, mobile number. Decides once where it starts. */
export function CreateProfileNavigator({ Navigator }: ScreenProps) {
  const params = useRouteParams('CREATE_PROFILE_NAVIGATOR');
  const [named] = useState(ownsResident);
  useEffect(() => {
    if (!named) return;
    const { first_name, last_name } = getState().user.profile ?? {};
    dispatch(createProfileActions.setFirstName(first_name ?? ''));
    dispatch(createProfileActions.setLastName(last_name ?? ''));
  }, [named]);
  return (
    <Navigator
      opensOn={named ? 'SET_PROFILE_PIC_SCREEN' : 'SET_NAME_SCREEN'}
      params={{ SET_NAME_SCREEN: params, SET_PROFILE_PIC_SCREEN: params }}
    />
  );
}
