import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { getNotificationPerm } from '@/core/access/permissions';
import { useBus } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import { askToExit } from '@/core/dialogs/ask';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import { navigateTo } from '@/core/routes/navigateTo';
import { restartApp } from '@/core/routes/restartApp';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { signOut } from '@/core/session/signOut';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import type { FormState } from '@/ui/forms/formState';
import type { pickedImage } from '@/ui/media/pickedImage';

import { readAccount } from '../shared/readAccount';
import { clearLoginError } from '../sign_in/authenticate';
import { type AccountForm, didFormChange, getUserPicSource, namesIn } from './account.logic';
import { saveAccount } from './saveAccount';

function formOfUser(): AccountForm {
  const { profile } = getState().user;
  return {
    firstName: profile?.first_name ?? '',
    lastName: profile?.last_name ?? '',
    mobileNumber: profile?.mobile_number ?? '',
    preferred_resolution: runtime.resolution,
    preferred_framerate: runtime.frame_rate,
  };
}

export function useManageAccount() {
  const navigation = useNavigation();
  const form = useRef<FormState<AccountForm>>(null);
  const [initialValues] = useState(formOfUser);
  const [edits] = useState(() =>
    editsOf(namesIn(initialValues), async () =>
      mapAnswer(await readAccount(), ({ first_name, last_name }) => ({ first_name, last_name })),
    ),
  );
  const { busy, cover, close } = useBusy();
  const photo = useAppSelector(({ user }) => user.profilePhoto?.uri);
  const picture = useAppSelector(({ user }) => getUserPicSource(user.profile?.profile_picture));

  useEffect(() => {
    void getNotificationPerm().then((granted) => dispatch(userActions.setPushNotificationEnabled(granted)));
    // A picture that was not saved must not wait for the next visit.
    return () => void dispatch(userActions.setProfilePhoto(null));
  }, []);

  const backNavigation = () => (navigation.canGoBack() ? navigation.goBack() : restartApp());
  /** The last save didn't wholly succeed: the form has to be sent again, even with its first values. */
  const [unsaved, setUnsaved] = useState(false);
  useUnsaved(unsaved || Boolean(photo));
  const changed = (values = form.current?.values) =>
    Boolean(unsaved || photo || (values && didFormChange(initialValues, values)));

  useBus({
    POPUP_ACTION: ({ type, id }) => {
      if (type === 'submit' && id === 'userMobileNumberUpdated') backNavigation();
    },
  });

  const leave = async () => {
    if (changed() && !(await askToExit('exitManageAccount'))) return;
    backNavigation();
  };

  const handleSubmit = async (values: AccountForm) => {
    if (!changed(values)) return backNavigation();
    const saved = await cover(saveAccount(values, unsaved ? undefined : initialValues, edits));
    setUnsaved(saved?.outcome !== 'saved');
    if (!navigation.isFocused()) return saved?.outcome === 'saved' ? close() : undefined;
    if (saved?.outcome === 'saved') return backNavigation();
    if (saved?.outcome !== 'verify') return;
    clearLoginError();
    navigateTo('VERIFY_PHONE_NUMBER_SCREEN', { goBack: true, mobileNumber: saved.number, firstTime: false });
  };

  const logOut = () => void cover(signOut());

  return {
    form,
    initialValues,
    picture: photo ?? picture,
    pickPhoto: (image: pickedImage) => dispatch(userActions.setProfilePhoto(image)),
    canSave: unsaved || Boolean(photo),
    handleSubmit,
    loading: busy,
    leave: () => void leave(),
    logOut,
  };
}
