declare module '@/core/store/tasks' {
  interface ResidentTask {
    cameraImage?: Still | null;
    addNoteImg?: Still | null;
  }
  interface FacilityPrefsTask {
    cameraImage?: Still | null;
    addResidentCameraImage?: Still | null;
    addRoomCameraImage?: Still | null;
  }
  interface GroupsTask {
    groupCameraImage?: Still | null;
  }
  interface RoomTask {
    editRoomCameraImage?: Still | null;
  }
  interface ChatTask {
    cameraImage?: Still | null;
    cameraImages?: (Still & { id: number })[];
    selCameraImageIds?: number[];
  }
}

/** What the camera hands over. */
export interface Still {
  uri: string;
  cancelled: false;
}
