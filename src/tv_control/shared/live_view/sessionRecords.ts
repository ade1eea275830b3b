/*
 * Posts analytics events for one live view; the returned function shares a session id and a
 * starting time between its calls, so the records of a view belong together.
 */
import { analyticsApi } from '@/core/api/analyticsApi';
import { generateUuid } from '@/core/config/runtime';
import { getUserAgent } from '@/core/http/userAgent';
import type { Id } from '@/core/records/common';
import { getState } from '@/core/store/access';

/**
 * Rounds down: 1,999 ms count as 1 second.
 */
const seconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

/** Counts a live view from its beginning: gives back what posts its records. */
export function sessionRecords(name: 'drop_in' | 'control_states', actor_type: 'resident' | 'room', actor_id?: Id) {
  const session_id = generateUuid();
  const openedAt = Date.now();
  return (status: 'started' | 'fallback' | 'ended', comm_type: string) => {
    const { profile } = getState().user;
    const data = {
      session_id,
      status,
      comm_type,
      actor_type,
      actor_id,
      user_id: profile?.id,
      user_role: profile?.role,
      timestamp: seconds(Date.now()),
      client: getUserAgent(profile),
      duration: seconds(Date.now() - openedAt),
    };
    // Not awaited, so the live view never waits for its records.
    void analyticsApi.postEvent([{ name, data }]);
  };
}
