import { refused } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';

/** What is plugged into the TVs of an apartment. Who has none has no answer either. */
export const useSourceDevices = (roomId: Id | undefined) =>
  useAnswer(async () => (roomId && roomId !== '0' ? roomApi.getCurrentSourceDevice(roomId) : refused), roomId);
