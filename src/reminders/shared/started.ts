import { reminderApi } from '@/core/api/reminderApi';
import { type ServerResponse, settled } from '@/core/http/serverResponse';

/** The clocks of phone and server may differ a little. */
const LEEWAY = 60_000;

/** Sends what shows a reminder on the TVs at once, which may go out only once. When its answer got lost, the reminder itself knows whether it ran. */
export async function started(id: number | string, send: () => Promise<ServerResponse>) {
  const begun = Date.now();
  return settled(await send(), async () => {
    const now = await reminderApi.getDetails(id);
    return now.ok && Date.parse(now.data.last_exec_time ?? '') > begun - LEEWAY;
  });
}
