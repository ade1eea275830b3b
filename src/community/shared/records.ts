import type { Id } from '@/core/records/common';
import type { Facility } from '@/core/records/community';

export interface DndCaller {
  id: Id;
  name: string;
  value: string;
}

/** "HH:mm"; -1: none. */
export type ReportTime = string | -1;

/** Hours of do-not-disturb that were never chosen are null: `dndHours` tells what to show. */
export type CommunityRecord = Facility & { facility_id: Id; pic_uri: string; assist_report_time: ReportTime };

export interface AccountCounts {
  manager?: number;
  staff?: number;
  relatives?: number;
}
