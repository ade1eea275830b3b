import { useEffect, useState } from 'react';

import { type CallType, startCall } from '@/calls/shared/startCall';
import { keepsCalls } from '@/core/access/callRights';
import { chatApi } from '@/core/api/chatApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { envConfig } from '@/core/config/envConfig';
import { getFacVCPrefs } from '@/core/forms/lists';
import { log } from '@/core/logging/log';
import type { LinkedResident } from '@/core/records/residents';
import { isPassiveMode } from '@/core/records/tvBox';
import { openResident } from '@/core/residents/openResident';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { listOf } from '@/residents/shared/callLists';

import { openChat } from '../../shared/openChat';
import { useHome } from '../HomeContext';
import { useLoad } from '../useLoad';
import { showsVideoCall } from './reachOut.logic';

/**
 * What the community and the resident's chat room allow, kept in the store for the screens behind the home too. Tells
 * whether the answers still may come: the buttons keep their places until then.
 */
function useCallOptions(residentId: string, staff: boolean, refresh: number) {
  const chatRoomId = useAppSelector((state) => chatRoomSelector(state, residentId)?.id);
  const [awaited, setAwaited] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setAwaited(false), envConfig.api_timeout);
    return () => clearTimeout(timer);
  }, []);
  useLoad(
    async (stillWanted) => {
      const { selectedCommunityId, appConfig } = getState().user;
      const answer = await (staff ? dashboardApi.facilityDetails : dashboardApi.facilityDetailsV2)(selectedCommunityId);
      if (!answer.ok || !stillWanted()) return answer;
      const parentVCOpts = getFacVCPrefs(appConfig?.vcPrefsConfig as Record<string, string> | undefined, answer.data);
      log.debug('vcPrefValue:', parentVCOpts);
      dispatch(
        navigationActions.setResident({
          parentVCOpts,
          parentAutoConnect: answer.data.allow_auto_connect?.split(',') ?? [],
        }),
      );
      return answer;
    },
    staff,
    refresh,
  );
  useLoad(
    async (stillWanted) => {
      if (!chatRoomId) return undefined;
      void openResident.getChatRoomSettings(chatRoomId);
      const answer = await chatApi.canAutoConnect(chatRoomId);
      if (!stillWanted()) return answer;
      if (answer.ok)
        dispatch(navigationActions.setResident({ canAutoConnect: answer.data.can_auto_connect_in === true }));
      setAwaited(false);
      return answer;
    },
    chatRoomId,
    refresh,
  );
  return awaited;
}

/** The ways to reach the resident that this user has. */
export function useReachOut(resident: LinkedResident, staff: boolean, refresh: number) {
  const home = useHome();
  const awaited = useCallOptions(resident.id, staff, refresh);
  const role = useAppSelector(({ user }) => user.profile?.role);
  const task = useAppSelector(({ navigation }) => navigation.resident);
  const counters = useAppSelector((state) => chatRoomSelector(state, resident.id));
  const passive = isPassiveMode(resident.usage_mode);
  const caller = {
    role,
    community: task?.parentVCOpts,
    own: resident.video_call_preferences === undefined ? undefined : listOf(resident.video_call_preferences),
    allowed: resident.allow_video_call,
  };

  const call = async (callType: CallType) => {
    // An AutoConnect call always asks before it begins.
    const sure =
      callType === 'autoConnect' ||
      (await home.isMeant({ heading: `Call ${resident.name}?`, submitTxt: 'Video Call' }));
    if (sure) startCall(resident.id, callType);
  };

  return {
    missedCalls: counters?.missed_video_calls ?? 0,
    unread: counters?.unread_messages ?? 0,
    canCall: showsVideoCall(caller, passive),
    canAutoConnect:
      keepsCalls(role, 'autoConnect', resident) && (task?.canAutoConnect || (awaited ? undefined : false)),
    canMessage: !passive,
    call,
    openMessages: () => void openChat(resident, home),
  };
}
