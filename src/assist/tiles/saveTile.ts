import { assistTilesApi } from '@/core/api/assistTilesApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { briefly, tell } from '@/core/dialogs/tell';
import { type Edits, editsOf } from '@/core/forms/editsOf';
import { createOnce } from '@/core/http/createOnce';
import { isGone, isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import type { AssistTile, AssistTileResponse } from '@/core/records/assist';
import { type Id, sameId, sameText } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';

import { tellBriefly } from '../shared/actions';
import type { StaffRow } from '../shared/staff.logic';
import type { WorkingAssistTile } from '../tasks';
import { type SelectedSubs, selectionOf } from './sendTo.logic';
import { draftOf, mergedDraft, type TileDraft, type TileValues, valuesOf, workingTile } from './tile.logic';

export type TileType = NonNullable<AssistTile['assist_tile']['type']>;

/** The ticketing service's tiles belong to apartments, and everybody sees them. */
function fieldsOf(type: TileType, { name, message, managers, audience }: TileDraft) {
  const { send_to, subscriber_ids_2 } = selectionOf(audience);
  return {
    name,
    response_message: message,
    tied_to: type === 'Mirun' ? ('Resident' as const) : ('Apartment' as const),
    selected_email_ids: managers.join(','),
    show_to: type === 'Tels' ? 'ALL_RESIDENTS' : send_to,
    subscriber_ids: type === 'Tels' ? '' : subscriber_ids_2,
  };
}

const readTiles = () => assistTilesApi.getAssistTiles({ facility_id: getState().user.selectedCommunityId, all: true });

/** Who sees the tile now. */
export async function readAudience({ id, show_to, type }: WorkingAssistTile): Promise<ServerResponse<SelectedSubs>> {
  if (type === 'Tels') return { ok: true, data: { parent: ['ALL_RESIDENTS'] } };
  const answer = await assistTilesApi.getAssistTileSubscribers(id);
  if (!answer.ok) return answer;
  const settings = getState().navigation.groups?.caresettings ?? [];
  const ids = (wanted: boolean) =>
    answer.data.groups
      .filter((group) => (group.care_setting || settings.some((one) => sameId(one.id, group.id))) === wanted)
      .map((group) => group.id);
  const parent = show_to === 'ALL_RESIDENTS' ? ['ALL_RESIDENTS'] : [];
  return { ok: true, data: { parent, group: ids(false), care_settings: ids(true) } };
}

/** What the tile has now. */
async function readDraft(id: Id, admins: readonly StaffRow[]): Promise<ServerResponse<TileDraft>> {
  const found = mapAnswer(await readTiles(), (tiles) =>
    tiles.find(({ assist_tile }) => sameId(assist_tile.id, id) && !assist_tile.is_deleted),
  );
  if (!found.ok) return found;
  const tile = workingTile(found.data);
  return mapAnswer(await readAudience(tile), (audience) => draftOf(tile, admins, audience));
}

/** Filters ask for the tiles again, and so does the list of tiles. */
export function announceTile() {
  dispatch(assistActions.setAssistTilesWithResponses([]));
  messageService.send({ type: 'ASSIST_TILE_UPDATED', payload: undefined });
}

/** Also where a colleague has deleted the tile, or nobody knows what became of the change, the lists are read again. */
function finish(answer: ServerResponse, failed: string, heading?: string) {
  if (isGone(answer) || isUncertain(answer)) announceTile();
  if (!answer.ok) tellBriefly(answer, heading, failed);
  return answer.ok;
}

export const editsOfTile = (tile: WorkingAssistTile, opened: TileDraft, admins: readonly StaffRow[]) =>
  editsOf<TileValues>(valuesOf(opened), async () => mapAnswer(await readDraft(tile.id, admins), valuesOf));

interface TileChange {
  tile: WorkingAssistTile;
  type: TileType;
  edits: Edits<TileValues>;
  draft: TileDraft;
  admins: readonly StaffRow[];
}

export async function updateTile({ tile, type, edits, draft, admins }: TileChange) {
  const answer = await edits.saveWhole(valuesOf(draft), (whole, changes) => {
    const merged = mergedDraft(whole, changes, draft);
    const others = admins.map(({ email }) => email).filter((email) => !merged.managers.includes(email));
    return assistTilesApi.updateAssistTile({
      assist_tile_id: tile.id,
      ...fieldsOf(type, merged),
      unselected_email_ids: others.join(','),
    });
  });
  return finish(answer, 'Update Assist Tile Failure.');
}

/** A lost answer makes no second tile, as long as `form` sends the same. */
export async function addTile(form: string, type: TileType, draft: TileDraft, tasks: readonly AssistTileResponse[]) {
  const responses = tasks.map(({ response }) => response).join(',');
  const fields = { facility_id: selectedCommunity(), type, ...fieldsOf(type, draft), ...(responses && { responses }) };
  const answer = await createOnce<{ id: Id; name?: string }>({
    key: `${form} ${JSON.stringify(fields)}`,
    create: () => assistTilesApi.addAssistTile(fields),
    async list() {
      const tiles = await readTiles();
      return tiles.ok ? { ok: true, data: tiles.data.map(({ assist_tile }) => assist_tile) } : tiles;
    },
    isSent: ({ name }) => sameText(name, fields.name),
  });
  if (answer.ok) tell('create Assist Tile', 'Assist Tile added successfully', { type: 'success', ...briefly });
  return finish(answer, 'Failed to create Assist Tile', 'create Assist Tile');
}

export async function removeTile({ id }: WorkingAssistTile) {
  const answer = await assistTilesApi.deleteAssistTile(id);
  if (!isGone(answer)) return finish(answer, 'Failed to Remove Assist Tile', 'Remove Assist Tile Failure.');
  tell('Remove Assist Tile', 'Assist Tile removed successfully.', { type: 'success', ...briefly });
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
