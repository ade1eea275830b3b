import type { Id } from './common';

export type AssistRequest = {
  id: Id;
  resident_id?: Id;
  resident_name?: string;
  /** Where the resident lives now. */
  room_id?: Id;
  room_number?: string;
  /** Where the request was raised. */
  origin_room_id?: Id;
  origin_room_number?: string;
  assist_tile_id: Id | number;
  assist_tile_name?: string;
  /** "Tels" requests are managed in the outside ticketing service. */
  assist_tile_type?: string;
  assist_tile_tied_to?: 'Resident' | 'Apartment';
  assist_tile_response_id?: Id | number;
  assist_tile_response_name?: string;
  message?: string | null;
  status?: string;
  /** Resolved. */
  closed?: boolean;
  closed_by_name?: string;
  created_at: string;
  updated_at?: string;
  /** The id "0" means nobody. */
  assignee: { id: Id; email?: string; name?: string };
  assigned_to_name?: string;
  chat_room?: { id: Id; name?: string; unread_messages?: number; unresolved_callback_requests?: number };
  msgCnt?: number;
};

/** A kind of request that residents see on their TV. */
export type AssistTile = {
  assist_tile: {
    id: Id;
    name?: string;
    type?: 'Mirun' | 'Tels';
    tied_to?: 'Resident' | 'Apartment';
    response_message?: string;
    show_to?: string;
    is_deleted?: boolean;
  };
  notify?: { users?: { id: Id; name?: string; email?: string }[] };
};

/** A subcategory of a tile. */
export type AssistTileResponse = { id: Id; assist_tile_id: Id; response: string };

/** A tile as the TVs offer it. */
export type AssistTileWithResponses = { assist_tile: AssistTile; responses: AssistTileResponse[] };
