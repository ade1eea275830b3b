import { residentApi } from '@/core/api/residentApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';

const DAYS = 30;

/** The runs before the current one, which the status card shows. */
export function useHistory(residentId: Id, checkInId: number | undefined) {
  const load = useAnswer(
    () =>
      residentApi.getLastExecutedDetails({
        reminder_ids: String(checkInId),
        resident_id: residentId,
        occurences: DAYS + 1,
      }),
    checkInId,
  );
  return { load, runs: load.data?.data.slice(1) ?? [] };
}
