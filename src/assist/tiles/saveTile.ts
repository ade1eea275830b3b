import { assistTilesApi } from '@/core/api/assistTilesApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { messageService } from '@/core/bus/messageService';
import { tell } from '@/core/dialogs/tell';
import { createOnce } from '@/core/http/createOnce';
import { isGone, isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import type { AssistTile, AssistTileResponse } from '@/core/records/assist';
import { type Id, sameText } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';

import { tellBriefly } from '../shared/actions';
import type { StaffRow } from '../shared/staff.logic';
import type { WorkingAssistTile } from '../tasks';
import type { SendToSelection } from './sendTo.logic';

export interface TileDraft {
  type: NonNullable<AssistTile['assist_tile']['type']>;
  name: string;
  message: string;
  managers: readonly StaffRow[];
  selection: SendToSelection;
}

const emailsOf = (staff: readonly StaffRow[]) => staff.map(({ email }) => email).join(',');

/** The ticketing service's tiles belong to apartments, and everybody sees them. */
const fieldsOf = ({ type, name, message, managers, selection }: TileDraft) => ({
  name,
  response_message: message,
  tied_to: type === 'Mirun' ? ('Resident' as const) : ('Apartment' as const),
  selected_email_ids: emailsOf(managers),
  show_to: type === 'Tels' ? 'ALL_RESIDENTS' : selection.send_to,
  subscriber_ids: type === 'Tels' ? '' : selection.subscriber_ids_2,
});

/** Filters ask for the tiles again, and so does the list of tiles. */
export function announceTile() {
  dispatch(assistActions.setAssistTilesWithResponses([]));
  messageService.send({ type: 'ASSIST_TILE_UPDATED', payload: undefined });
}

const briefly = { type: 'success', duration: 10_000, submitTxt: undefined } as const;

/** Also where a colleague has deleted the tile, or nobody knows what became of the change, the lists are read again. */
function finish(answer: ServerResponse, failed: string, heading?: string) {
  if (isGone(answer) || isUncertain(answer)) announceTile();
  if (!answer.ok) tellBriefly(answer, heading, failed);
  return answer.ok;
}

export async function updateTile(tile: WorkingAssistTile, draft: TileDraft, admins: readonly StaffRow[]) {
  const others = admins.filter(({ email }) => !draft.managers.some((manager) => manager.email === email));
  const answer = await assistTilesApi.updateAssistTile({
    assist_tile_id: tile.id,
    ...fieldsOf(draft),
    unselected_email_ids: emailsOf(others),
  });
  return finish(answer, 'Update Assist Tile Failure.');
}

/** A lost answer makes no second tile, as long as `form` sends the same. */
export async function addTile(form: string, draft: TileDraft, tasks: readonly AssistTileResponse[]) {
  const responses = tasks.map(({ response }) => response).join(',');
  const fields = { type: draft.type, ...fieldsOf(draft), ...(responses && { responses }) };
  const answer = await createOnce<{ id: Id; name?: string }>({
    key: `${form} ${JSON.stringify(fields)}`,
    create: () => assistTilesApi.addAssistTile(fields),
    async list() {
      const { selectedCommunityId: facility_id } = getState().user;
      const tiles = await assistTilesApi.getAssistTiles({ facility_id, all: true });
      return tiles.ok ? { ok: true, data: tiles.data.map(({ assist_tile }) => assist_tile) } : tiles;
    },
    isSent: ({ name }) => sameText(name, fields.name),
  });
  if (answer.ok) tell('create Assist Tile', 'Assist Tile added successfully', briefly);
  return finish(answer, 'Failed to create Assist Tile', 'create Assist Tile');
}

export async function removeTile({ id }: WorkingAssistTile) {
  const answer = await assistTilesApi.deleteAssistTile(id);
  if (!isGone(answer)) return finish(answer, 'Failed to Remove Assist Tile', 'Remove Assist Tile Failure.');
  tell('Remove Assist Tile', 'Assist Tile removed successfully.', briefly);
  announceTile();
  return true;
}

/** Adds a subcategory. */
export const addTask = (assist_tile_id: Id, response: string) =>
  createOnce<AssistTileResponse>({
    key: `task ${assist_tile_id} ${response}`,
    create: () => dashboardApi.addQuickRequests({ assist_tile_id, response }),
    list: () => dashboardApi.listQuickRequests(assist_tile_id),
    isSent: (task) => sameText(task.response, response),
  });

/** A colleague may have been faster. */
export async function removeTask(id: Id): Promise<ServerResponse> {
  const answer = await dashboardApi.deleteQuickRequests(id);
  return isGone(answer) ? { ok: true, data: {} } : answer;
}
