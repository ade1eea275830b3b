import { reminderApi } from '@/core/api/reminderApi';
import { type ServerResponse, settled } from '@/core/http/serverResponse';

/** When it ran last; nothing where the server couldn't be asked. */
async function lastRun(id: number | string) {
  const now = await reminderApi.getDetails(id);
  return now.ok ? (now.data.last_exec_time ?? '') : undefined;
}

/** Sends what shows a reminder on the TVs at once, which may go out only once. When its answer got lost, the reminder itself knows whether it ran since. */
export async function started(id: number | string, send: () => Promise<ServerResponse>) {
  const before = await lastRun(id);
  return settled(await send(), async () => {
    const now = await lastRun(id);
    return before !== undefined && now !== undefined && now !== before;
  });
}
