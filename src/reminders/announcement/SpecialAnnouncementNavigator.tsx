import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import type { ScreenProps } from '@/core/routes/area';
import { routeNames } from '@/core/routes/routeNames';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';

import { Allowed } from '../parts/Allowed';

/** Families of one resident have no list to start from. */
function start() {
  const [only, another] = getState().resident.residents;
  return only && !another
    ? StackActions.replace(routeNames.RESIDENT, { resident_id: only.id })
    : StackActions.replace(routeNames.RESIDENTS);
}

/** What goes to every TV is for those of the community's staff who may send it. */
export function SpecialAnnouncementNavigator({ Navigator }: ScreenProps) {
  const navigation = useNavigation();
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const leave = useCallback(() => {
    if (navigation.getState()?.index) navigation.goBack();
    else navigation.dispatch(start());
  }, [navigation]);
  return (
    <Allowed permission={{ role: 'send_special_announcement', module: 'Announcement', xtra: staff }} leave={leave}>
      <Navigator />
    </Allowed>
  );
}
