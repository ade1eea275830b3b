import { useCallback, useEffect, useRef } from 'react';

import type { Id } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { servicePlanActions } from '@/core/store/servicePlan';
import { videoCallActions } from '@/core/store/videoCall';

import { loadChats } from './chats';
import { reminderChoices } from './residentTask.logic';

const listOf = (text: string | null | undefined) => (text ? text.split(',') : []);

/** Fills the record that the home's screens share, and empties it when the home closes. */
export function useResidentTask(resident: LinkedResident, staff: boolean, refresh: number) {
  const atStart = useRef(resident);
  useEffect(() => {
    const { video_call_preferences, allow_auto_connect } = atStart.current;
    dispatch(
      navigationActions.setResident({
        selectedVCPref: [],
        submittedVCPref: false,
        submittedReminderPref: false,
        selectedVCOpts: listOf(video_call_preferences),
        allowAutoConnect: listOf(allow_auto_connect),
        ...reminderChoices(atStart.current),
      }),
    );
    dispatch(navigationActions.setReadyForNudge(true));
    return () => {
      dispatch(navigationActions.resetResident());
      dispatch(videoCallActions.setSelectedSubroomId(null));
      dispatch(servicePlanActions.resetState());
    };
  }, []);
  return useChats(resident.id, staff, refresh);
}

function useChats(residentId: Id, staff: boolean, refresh: number) {
  const run = useRef({ open: false, loaded: Promise.resolve(false) });
  const load = useCallback(() => {
    const mine = { open: true, loaded: Promise.resolve(false) };
    run.current.open = false;
    run.current = mine;
    mine.loaded = loadChats(residentId, staff, () => mine.open);
    return mine.loaded;
  }, [residentId, staff]);
  useEffect(() => {
    void load();
    return () => {
      run.current.open = false;
    };
  }, [load, refresh]);
  const chatsReady = useCallback(async () => (await run.current.loaded) || load(), [load]);
  return { chatsReady, reloadChats: load };
}
