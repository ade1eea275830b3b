import type { Id } from '@/core/records/common';

import { declareSlice } from './declareSlice';

export interface CallStatus {
  status?: string;
  start_time?: string | null;
  end_time?: string | null;
  server_timestamp?: number;
  [field: string]: unknown;
}

interface VideoCallState {
  myCallStatus: CallStatus | null;
  connectImmediately: boolean;
  turnOnWebcam: boolean;
  /** -1: all rooms. */
  selectedSubroomId: Id | number | null;
}

const initial: VideoCallState = { myCallStatus: null, connectImmediately: false, turnOnWebcam: false, selectedSubroomId: null };

export const videoCall = declareSlice({ name: 'videoCall', scope: 'user', initial });

export const videoCallActions = videoCall.actions;
