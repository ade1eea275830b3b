import { useEffect, useRef } from 'react';

import type { LinkedResident } from '@/core/records/residents';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { servicePlanActions } from '@/core/store/servicePlan';
import { videoCallActions } from '@/core/store/videoCall';
import { chosenReminders } from '@/residents/shared/reminderChoices';

/** Fills the record that the resident's screens share, and empties it when the home closes. */
export function useResidentTask(resident: LinkedResident) {
  const atStart = useRef(resident);
  useEffect(() => {
    dispatch(navigationActions.setResident({ selectedReminderPref: chosenReminders(atStart.current) }));
    dispatch(navigationActions.setReadyForNudge(true));
    return () => {
      dispatch(navigationActions.resetResident());
      dispatch(videoCallActions.setSelectedSubroomId(null));
      dispatch(servicePlanActions.resetState());
    };
  }, []);

  const room = useAppSelector(({ navigation }) => navigation.resident?.resObj?.room);
  useEffect(() => {
    if (room) dispatch(navigationActions.setResident({ room }));
  }, [room]);
}
