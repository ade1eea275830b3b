import { useEffect, useRef, useState } from 'react';

import { type CallType, startCall } from '@/calls/shared/startCall';
import { canAutoConnectSelector } from '@/core/access/callRights';
import { isUserAnAdmin } from '@/core/access/roles';
import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import type { sitReminder } from '@/core/records/reminders';
import { useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { stayInTouchActions } from '@/core/store/stayInTouch';
import { PATIENCE } from '@/core/time/atMost';
import { loadChats } from '@/dashboard/shared/loadChats';
import { openChat } from '@/dashboard/shared/openChat';

import { loadGoals } from '../shared/inTouch';
import { FIRST_DAYS, MONTH } from './history.logic';

export type Tab = 'your_history' | 'all_history';

const CALL_PAUSE = 2000;

/** The open resident, the user's goals for them, and how much contact there was. */
export function useHistory() {
  const { counter } = useRouteParams('STAY_IN_TOUCH_HISTORY');
  const resident = useOpenRecord();
  const canAutoConnect = useAppSelector(canAutoConnectSelector);
  const residentId = resident?.id ?? '';
  const chatRoom = useAppSelector((state) => chatRoomSelector(state, residentId));
  const [tab, setTab] = useState<Tab>('your_history');
  const [{ back, furthest }, setMonth] = useState({ back: 0, furthest: 0 });
  const [offline, setOffline] = useState(false);
  const { busy, cover } = useBusy(PATIENCE);
  const [calling, setCalling] = useState(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const goals = useAnswer(() => loadGoals(residentId), residentId, counter);
  useBus({ SIT_SETUP_DONE: () => void goals.reload() });
  const reminders = goals.data?.sit_reminders;
  useEffect(() => {
    dispatch(stayInTouchActions.setSitReminders(reminders ?? []));
  }, [reminders]);

  const asked = `${residentId}/${tab}`;
  const counts = useAnswer(
    async () => {
      const answer = await residentApi.getStayInTouchStats({
        resident_id: residentId,
        days: FIRST_DAYS + furthest * MONTH,
        all_history: tab === 'all_history',
      });
      return answer.ok ? { ...answer, data: { asked, days: answer.data } } : answer;
    },
    asked,
    furthest,
  );
  const days = counts.data?.asked === asked ? counts.data.days : undefined;

  const goalOf = (type: sitReminder['message_type']) => {
    const goal = reminders?.find(({ message_type }) => message_type === type);
    const which = type === 'video_call' ? 'videoCall' : 'messaging';
    return {
      goal: goal?.disable ? undefined : goal,
      /** Changes it, or sets it up. */
      edit() {
        if (goal) {
          dispatch(stayInTouchActions.setEditData(type));
          navigateTo('STAY_IN_TOUCH_SETUP', { mode: 'edit', type: which });
        } else if (which === 'videoCall') navigateTo('STAY_IN_TOUCH_SETUP', { videoOnly: 'true', type: which });
        else navigateTo('STAY_IN_TOUCH_SETUP', { messagingOnly: 'true', type: which });
      },
    };
  };

  return {
    resident,
    residentId,
    name: resident?.name ?? '',
    chatRoom,
    tab,
    setTab,
    goals,
    counts: { ...counts, loading: !days && !counts.failed },
    days,
    earlier: () => setMonth({ back: back + 1, furthest: Math.max(furthest, back + 1) }),
    later: () => setMonth({ back: back - 1, furthest }),
    videoGoal: goalOf('video_call'),
    messageGoal: goalOf('text/image'),
    canAutoConnect,
    calling,
    call(type: CallType) {
      startCall(residentId, type);
      setCalling(true);
      pause.current = setTimeout(() => setCalling(false), CALL_PAUSE);
    },
    offline,
    closeOffline: () => setOffline(false),
    busy,
    openMessages() {
      if (!resident) return;
      const { navigation, user } = getState();
      const isHere = rememberPlace();
      void openChat(resident, {
        cover,
        chatsReady: async () =>
          Boolean(navigation.resident?.chatSelectorData) ||
          loadChats(residentId, isUserAnAdmin(user.profile?.role), isHere),
        showOffline: () => setOffline(true),
      });
    },
  };
}
