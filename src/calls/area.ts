import { sameId } from '@/core/records/common';
import { defineArea } from '@/core/routes/area';
import { setCallSignals } from '@/core/socket/callSignals';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { userActions } from '@/core/store/user';
import { videoCallActions } from '@/core/store/videoCall';
import { callScreen } from '@/platform/callScreen';
import { network } from '@/platform/network';

import { CallOverlays } from './CallOverlays';
import { checkOverlayPermission, ringOnReturn, setupNotificationListeners } from './incoming/phoneCalls';
import { callDesk } from './shared/callDesk';
import { catchUp, communityChanged, pageEnds, signingOut, userChanged } from './shared/interruptions';
import { ENDED, handleVideoEvt, roomHandlers } from './shared/onCall';
import {
  checkIfCallCancelled,
  countIfMissed,
  declineCall,
  hideIncoming,
  onAccept,
  ringAgain,
  showIfWaiting,
  showIncoming,
} from './shared/ringing';
import { sendUnsentEnds } from './shared/unsentEnds';

export const calls = defineArea({
  name: 'calls',
  screens: [
    'CALLING_SCREEN',
    'FEEDBACK_SCREEN',
    'BROADCAST_DETAILS',
    'BROADCAST_SEND_TO',
    'BROADCAST_NOTIFY_TYPE',
    'BROADCAST_GROUP_SELECT',
    'BROADCAST_CARE_SETTINGS_SELECT',
    'BROADCAST_INDIVIDUAL_SELECT',
    'BROADCAST_SCREEN',
    'DROP_IN_SCREEN',
  ],
  load: () => import('./calls.screens'),
  handlers: {
    ...roomHandlers,
    VIDEO_CALL(notice) {
      // Once this call was declined or missed, it would seem to speak of it.
      dispatch(userActions.withdrawPopup(ENDED));
      // In the background the phone's own call screen rings; browsers have none.
      if (!callScreen || getState().user.appVisibilityState === 'active') showIncoming(notice);
      else ringOnReturn(notice);
    },
    VIDEOCALL_STATUS_CHANGE(event, { server_timestamp }) {
      dispatch(videoCallActions.setMyCallStatus({ ...event, server_timestamp: (server_timestamp ?? 0) * 1000 }));
      checkIfCallCancelled(event);
      countIfMissed(event);
      handleVideoEvt(event);
    },
    // Both reach the bus only for the call that rings here; its own notice says which session it is.
    VIDEO_CALL_ACCEPTED() {
      const call = callDesk.find('ringing');
      if (call) void onAccept(call.notice);
    },
    VIDEO_CALL_REJECTED() {
      const call = callDesk.find('ringing');
      if (call) declineCall(call.notice);
    },
    LOGIN: checkOverlayPermission,
  },
  overlays: [CallOverlays],
  start() {
    setCallSignals({
      ringing() {
        const call = callDesk.find('ringing');
        return call && { msg_id: call.id, session_id: call.notice.session_id };
      },
      takenElsewhere: hideIncoming,
      pushed(notice) {
        if (sameId(notice.payload.facility_id, getState().user.selectedCommunityId)) void showIfWaiting(notice);
      },
      signingOut,
    });
    followStore(({ user }) => Boolean(user.profile), userChanged);
    followStore(({ user }) => user.selectedCommunityId, communityChanged);
    followStore(
      ({ user }) => Boolean(user.profile && user.selectedCommunityId),
      (ready) => ready && void Promise.all([ringAgain(), sendUnsentEnds()]),
    );
    followStore(
      ({ socket }) => socket.connectionState === 'reconnected',
      (back) => back && void Promise.all([catchUp(), sendUnsentEnds()]),
    );
    network.onReturn(() => void sendUnsentEnds());
    network.onPageEnd(pageEnds);
    setupNotificationListeners();
  },
});
