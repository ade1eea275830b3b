import type { controlCenter } from '@/core/records/rooms';

declare module '@/core/store/tasks' {
  interface RoomTask {
    /** The TV boxes of the open apartment or community space. */
    allControlCenters?: controlCenter[];
  }
}
