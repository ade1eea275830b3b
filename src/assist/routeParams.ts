import type { Id } from '@/core/records/common';

import type { RequestCtx } from './shared/openRequest';

interface ChatParams {
  assist_id: Id;
  ctx?: RequestCtx;
  /** False: a resolved request, whose history is only read. */
  active?: boolean;
  requestType?: 'resident' | 'room';
  origin_room_number?: string;
  /** The resident has left the apartment that the request is about. */
  no_resident?: boolean;
  [fromPush: string]: unknown;
}

interface AssignParams {
  reqid: Id;
  resid?: Id;
  room_id?: Id;
  /** "unassigned", or any other list of the board. */
  assignedCategory: string;
  currUserEmail?: string;
  assistReqMessage?: string | null;
  assistResidentName?: string;
  assistResidentAptmtNumber?: string;
}

export interface TextParams {
  type: 'resolve-assist' | 'close-assist-request' | 'clear-notifications' | 'add-note' | 'add-res-note';
  ctx?: string;
  message_id?: Id;
  assist_request_id?: Id;
  assist_request_res_id?: Id;
  room_id?: Id;
  chatRoomId?: Id;
  residentId?: Id;
}

interface NewRequestParams {
  assist_tile_id: Id;
}

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    ASSISTS_CHAT: ChatParams;
    RESIDENT_ASSISTS_CHAT: ChatParams;
    ASSISTS_ASSIGN: AssignParams;
    RESIDENT_ASSISTS_ASSIGN: AssignParams;
    ASSIST_MARK_RESOLVE: TextParams;
    RESIDENT_ASSIST_MARK_RESOLVE: TextParams;
    ASSIST_ADD_NOTE: TextParams;
    RESIDENT_ASSISTS_ADD_NOTE: TextParams;
    ASSIST_VIEW_NOTE: { ctx: string };
    RESIDENT_ASSISTS_VIEW_NOTE: { ctx: string };
    /** `lv`: how many screens close when the tile is left. */
    ASSIST_TILE_SCREEN: { mode: 'create' | 'edit'; tile_type?: 'Mirun' | 'Tels'; lv?: number };
    ASSIST_TILE_QUICK_RESPONSES: { mode?: 'Create' | 'Edit' };
    RESIDENT_CREATE_ASSIST_RESPONSE: NewRequestParams;
    RESIDENT_CREATE_ASSIST_MESSAGE: NewRequestParams & { assist_tile_response_id: Id | 0 };
  }
}
