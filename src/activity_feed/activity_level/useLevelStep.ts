import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';

import { useSetupRoom } from '../setup/setupRun';
import { useFeedRoom } from '../useFeedRoom';

type Step =
  | 'SETUP_LENGTH_OF_SITTING_TIME_SCREEN'
  | 'SETUP_PHOTO_FOR_PROLONGED_SITTING_SCREEN'
  | 'SETUP_NOTIFICATION_FOR_PROLONGED_SITTING_SCREEN'
  | 'SETUP_MESSAGE_FOR_PROLONGED_SITTING_SCREEN'
  | 'ACTIVITY_FEED_EVENT_ACTION_SCREEN';

/** The room that a step is about: one whose settings are open, or one that is set up for the first time. */
export function useLevelStep() {
  const params = useRouteParams('SETUP_LENGTH_OF_SITTING_TIME_SCREEN');
  const edit = params.mode === 'edit';
  const opened = useFeedRoom(params.facility_sub_room_id);
  const setup = useSetupRoom();
  const { residentId, roomId } = edit ? opened : setup;
  return {
    edit,
    place: { resident_id: residentId, facility_sub_room_id: roomId },
    title: edit ? `${opened.name} Event Actions` : setup.title,
    record: setup.record,
    fill: setup.fill,
    fillAll: setup.fillAll,
    goTo: (step: Step) => navigateTo(step, edit ? params : {}),
  };
}
