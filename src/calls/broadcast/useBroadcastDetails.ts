import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { chatApi } from '@/core/api/chatApi';
import { groupsApi } from '@/core/api/groupsApi';
import { tellError } from '@/core/dialogs/tell';
import type { NotifyChoice } from '@/core/records/notifyOption';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { failWith } from '@/core/session/failures';
import { dispatch, getState } from '@/core/store/access';
import { broadcastActions } from '@/core/store/broadcast';
import { navigationActions } from '@/core/store/navigation';
import { notifyTypeOf } from '@/reminders/shared/notify/notifyTypes.logic';

import { prepareCall } from '../outgoing/startVideoCall';
import { callDesk } from '../shared/callDesk';
import { updateStatus } from '../shared/callReports';
import { openBroadcast } from './onBroadcast';

async function loadCareSettings() {
  const answer = await groupsApi.listCareSettings();
  if (!answer.ok) tellError('Unable to load caresettings. Please try again later.', 'Error Loading Caresettings.');
  const groups = answer.ok ? answer.data.groups : [];
  dispatch(broadcastActions.setCareSettings(groups.map(({ id, name = '' }) => ({ id, name }))));
}

async function loadBehaviours() {
  const answer = await appServerApi.getPrefsOptions<Pick<NotifyChoice, 'notifyOptions'>>('broadcast');
  if (answer.ok) dispatch(navigationActions.setBroadcast({ notifyOptions: answer.data.notifyOptions }));
  else failWith('Error loading prefs/options.', loadBehaviours);
}

/** Creates the message and the video session of a broadcast to the chosen group, unless the user has left before. */
async function prepareBroadcast(title: string, isHere: () => boolean) {
  const { broadcast, navigation, user } = getState();
  const [receiver] = broadcast.selectedSubscribers;
  if (!receiver) return undefined;
  const room = await chatApi.getGroupChatRoom(String(receiver.id));
  if (!room.ok || !isHere()) return undefined;
  const { chatProfile } = user;
  return prepareCall({
    callerId: chatProfile?.id,
    cntctId: String(receiver.id),
    callee_name: chatProfile?.name,
    callee_img: chatProfile?.profile_picture?.url ?? undefined,
    ccId: '',
    chatRoomId: room.data.chat_room.id,
    isEmergency: false,
    box_build_version: '',
    room_name: title,
    broadcast_type: 'group_id',
    notify_type: notifyTypeOf(navigation.broadcast?.notifyType ?? ''),
    assist_call: false,
    assist_name: '',
  });
}

export function useBroadcastDetails() {
  const navigation = useNavigation();
  const [loading, setLoading] = useState(true);
  const { busy: starting, cover } = useBusy();

  useEffect(() => {
    void loadCareSettings().then(() => setLoading(false));
    void loadBehaviours();
    return () => void dispatch(broadcastActions.resetState());
  }, []);

  const start = useCallback(
    async (title: string) => {
      const isHere = rememberPlace();
      const started = await cover(prepareBroadcast(title, isHere));
      if (!started) return;
      const { session, chatMessageId, request } = started;
      // Who has left meanwhile doesn't want to be seen any more, and a call that came in goes first.
      const record = { id: chatMessageId, community: request.payload.facility_id };
      if (!isHere() || callDesk.isBusy()) return void updateStatus(record, 'completed');
      const { api_key, session_id, token } = session.data;
      openBroadcast({ ...record, session: { api_key, session_id, token }, request });
      navigation.dispatch(StackActions.replace(routeNames.BROADCAST_SCREEN));
    },
    [cover, navigation],
  );
  return { loading, starting, start };
}
