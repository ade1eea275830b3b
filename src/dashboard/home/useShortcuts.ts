import { startCall } from '@/calls/shared/startCall';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';

import { openChat } from '../shared/openChat';
import type { Home } from './HomeContext';
import { openPhotos } from './openPhotos';
import { useStart } from './useLoad';

/**
 * Notices and other screens send people here to do something at once. `only`: the user's only resident, whose home is
 * always open, so that the wish waits in the store. A link can bring any text as a flag: only `true` counts.
 */
export function useShortcuts(resident: LinkedResident, only: boolean, home: Home) {
  const params = useRouteParams('RESIDENT_INDEX');
  const { triggerVideoCall, triggerMessage, triggerPhotos } = useAppSelector(({ user }) => user);
  const callback = useAppSelector(({ navigation }) => navigation.resident?.callbackPress === true);
  const call = only ? triggerVideoCall : params.video_call_nudge === true;
  const chat = only ? triggerMessage : params.its_been_a_while_nudge_available === true;
  const photos = only ? triggerPhotos : chat;

  useStart(() => {
    if (!callback) return;
    dispatch(navigationActions.setResident({ callbackPress: false }));
    navigateTo('RESIDENT_INDEX');
    startCall(resident.id);
  }, callback);
  useStart(() => {
    if (!call) return;
    if (only) dispatch(userActions.setTriggerVideoCall(false));
    startCall(resident.id);
  }, call);
  useStart(
    async () => {
      if (only && chat) dispatch(userActions.setTriggerMessage(false));
      if (only && photos) dispatch(userActions.setTriggerPhotos(false));
      // The chat, which opens first, is one of the resident's screens.
      const isHere = rememberPlace('RESIDENT');
      if (chat) await openChat(resident, home);
      if (photos && isHere()) openPhotos(resident, home);
    },
    chat,
    photos,
  );
}
