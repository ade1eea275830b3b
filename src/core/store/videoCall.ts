import type { callStatus } from '@/core/records/calls';
import type { Id } from '@/core/records/common';

import { declareSlice } from './declareSlice';

interface VideoCallState {
  /** With the time in milliseconds. */
  myCallStatus: (callStatus & { server_timestamp?: number }) | null;
  connectImmediately: boolean;
  turnOnWebcam: boolean;
  /** -1: all rooms. */
  selectedSubroomId: Id | number | null;
}

const initial: VideoCallState = {
  myCallStatus: null,
  connectImmediately: false,
  turnOnWebcam: false,
  selectedSubroomId: null,
};

export const videoCall = declareSlice({ name: 'videoCall', scope: 'user', initial });

export const videoCallActions = videoCall.actions;
