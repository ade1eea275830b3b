import type { Room, controlCenter } from '@/core/records/rooms';

declare module '@/core/store/tasks' {
  interface ControlTask {
    /** The latest picture of the TV. */
    scrnImg?: string;
  }
  interface RoomTask {
    room?: Room | null;
    allControlCenters?: controlCenter[];
  }
}
