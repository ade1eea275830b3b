import type { AssistTile, AssistTileResponse } from '@/core/records/assist';
import type { Id } from '@/core/records/common';

import type { StaffRow } from './shared/staff.logic';

/** The tile that is being made or changed. */
export interface WorkingAssistTile {
  /** "0": a new one. */
  id: Id;
  label: string;
  responseMessage: string;
  type?: AssistTile['assist_tile']['type'];
  /** Whose requests they are to take care of. */
  assistants?: AssistTile['notify'];
  show_to?: string;
  subcategories?: AssistTileResponse[];
  qResponses?: AssistTileResponse[];
}

declare module '@/core/store/tasks' {
  interface FacilityPrefsTask {
    assistTile?: WorkingAssistTile;
    assistTiles?: {
      /** The accounts that may look after a tile. */
      admins?: StaffRow[];
    };
  }
}
