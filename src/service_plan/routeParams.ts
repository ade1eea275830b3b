import type { Id } from '@/core/records/common';

interface Ending {
  /** "del_mem" deletes the membership of a TV box, anything else cancels the plan. */
  ctx: string;
  /** The TV box whose membership is deleted. */
  mem_id?: Id;
}

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    MORE_INFORMATION: { resident_name?: string };
    CANCELLATION_SCREEN: Ending & { cancelled?: boolean };
    BEFORE_CANCELLATION_SCREEN: Ending & { cancelled?: boolean; end_date: string };
    DELETE_CANCEL_SCREEN: Ending & { end_date: string };
  }
}
