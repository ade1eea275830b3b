import { residentApi } from '@/core/api/residentApi';
import type { ParamsOf } from '@/core/routes/navigateTo';

type Check = ParamsOf<'RESIDENT_CLEAR_WELLNESS'>;

/**
 * The server clears whichever run is the newest. On a page that was left open overnight that is no longer the one that the
 * user saw: it stays, or nobody would miss today's answer.
 */
export async function clearRun({ residentId, reminderId, run }: Check, message: string) {
  if (run) {
    const newest = await residentApi.getLastExecutedDetails({
      reminder_ids: String(reminderId),
      resident_id: residentId,
      occurences: 1,
    });
    if (!newest.ok) return newest;
    if (newest.data.data[0]?.last_exec_time_utc !== run) return 'another' as const;
  }
  return residentApi.clearWellnessCheck({ resident_id: residentId, reminder_id: reminderId, message });
}
