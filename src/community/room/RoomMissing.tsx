import { useRoomsLoad } from '@/dashboard/shared/loads';
import { LoadState } from '@/ui/widgets/LoadState';

/** Stands in place of a room that isn't known: not yet, or no longer. */
export const RoomMissing = () => (
  <LoadState load={useRoomsLoad()} failed="The apartments can’t be loaded." empty="This room can’t be found." />
);
