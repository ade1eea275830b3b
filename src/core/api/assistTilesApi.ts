import { apiRoutes } from '@/core/http/apiRoutes';
import type { AssistTile } from '@/core/records/assist';
import type { CommaList, Id } from '@/core/records/common';
import type { Group } from '@/core/records/community';

import { gated, get, post, put, remove } from './request';

const { assistTile } = apiRoutes;

type TileFields = {
  name: string;
  response_message: string;
  tied_to: 'Resident' | 'Apartment';
  selected_email_ids: CommaList;
  show_to: string;
  subscriber_ids: CommaList;
};
/** -1 up, 1 down, by one place. */
type Move = { reference_position: -1 | 1 };

/** The kinds of request that residents see on their TV, and who takes care of a request. */
export const assistTilesApi = {
  getAssistTiles: (query: { facility_id: Id; all: true }) =>
    gated<AssistTile[]>('AssistRequest', 'fails', () =>
      get(assistTile.get_assist_tiles, query, { list: true, needs: ['assist_tile.id'] }),
    ),
  addAssistTile: (fields: TileFields & { facility_id: Id; type: 'Mirun' | 'Tels'; responses?: CommaList }) =>
    post<{ id?: Id }>(assistTile.add_assist_tile, fields),
  updateAssistTile: (fields: TileFields & { assist_tile_id: Id; unselected_email_ids: CommaList }) =>
    put(assistTile.update_assist_tile, fields, { sets: ['tile', fields.assist_tile_id] }),
  deleteAssistTile: (assist_tile_id: Id) => remove(assistTile.remove_assist_tile, { assist_tile_id }),
  getUnassistTiles: (assist_tile_ids: CommaList) =>
    get<{ resident_ids: number[] }>(assistTile.get_unassist_tiles, { assist_tile_ids }, { list: 'resident_ids' }),
  getAssistTileSubscribers: (assist_tile_id: Id) =>
    get<{ groups: Group[] }>(
      assistTile.get_assist_tiles_subscribers,
      { assist_tile_id },
      { list: 'groups', needs: ['id'] },
    ),
  /** Without an address: nobody. */
  assignAssistRequest: ({ assist_request_id, assignee_email }: { assist_request_id: Id; assignee_email: string }) =>
    post(assistTile.asssign_assist_request, { assist_request_id, assignee_email }),
  getTelsStatus: (facility_id: Id) =>
    gated<{ status: string }>('Tels', 'fails', () => get(assistTile.tels_status, { facility_id })),
  updateAssistTileOrder: (move: { assist_tile_id: Id } & Move) => post(assistTile.update_assist_tile_order, move),
  updateAssistTileSubcategoriesOrder: (move: { assist_tile_response_id: Id } & Move) =>
    post(assistTile.update_assist_tile_subcategory_order, move),
  updateAssitTileSubcategory: (fields: { assist_tile_response_id: Id; response: string }) =>
    post(assistTile.update_assist_tile_subcategory, fields, { sets: ['task', fields.assist_tile_response_id] }),
};
