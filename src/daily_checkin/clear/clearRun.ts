import { residentApi } from '@/core/api/residentApi';
import { settled } from '@/core/http/serverResponse';
import type { ParamsOf } from '@/core/routes/navigateTo';

type Check = ParamsOf<'RESIDENT_CLEAR_WELLNESS'>;

/**
 * The server clears whichever run is the newest. On a page that was left open overnight that is no longer the one that the
 * user saw: it stays, or nobody would miss today's answer.
 */
export async function clearRun({ residentId, reminderId, run }: Check, message: string) {
  const newest = () =>
    residentApi.getLastExecutedDetails({
      reminder_ids: String(reminderId),
      resident_id: residentId,
      occurences: 1,
    });
  if (run) {
    const seen = await newest();
    if (!seen.ok) return { ...seen, reason: 'notSent' as const };
    if (seen.data.data[0]?.last_exec_time_utc !== run) return 'another' as const;
  }
  const answer = await residentApi.clearWellnessCheck({ resident_id: residentId, reminder_id: reminderId, message });
  return settled(answer, async () => {
    const now = await newest();
    return now.ok && now.data.data[0]?.message === message;
  });
}
