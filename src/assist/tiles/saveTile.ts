import { assistTilesApi } from '@/core/api/assistTilesApi';
import { tell } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import type { AssistTile, AssistTileResponse } from '@/core/records/assist';
import { getState } from '@/core/store/access';

import { tellFailure } from '../shared/actions';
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

export async function updateTile(tile: WorkingAssistTile, draft: TileDraft, admins: readonly StaffRow[]) {
  const others = admins.filter(({ email }) => !draft.managers.some((manager) => manager.email === email));
  const answer = await assistTilesApi.updateAssistTile({
    assist_tile_id: tile.id,
    ...fieldsOf(draft),
    unselected_email_ids: emailsOf(others),
  });
  if (!answer.ok) tellFailure(answer.data.error ?? 'Update Assist Tile Failure.');
  return answer.ok;
}

async function tileIds() {
  const answer = await assistTilesApi.getAssistTiles({ facility_id: getState().user.selectedCommunityId, all: true });
  return answer.ok ? answer.data.map(({ assist_tile }) => assist_tile.id) : undefined;
}

/** A lost answer makes no second tile: the server's list tells whether there is one more. */
export async function addTile(draft: TileDraft, tasks: readonly AssistTileResponse[]) {
  const before = await tileIds();
  const responses = tasks.map(({ response }) => response).join(',');
  const answer = await assistTilesApi.addAssistTile({
    type: draft.type,
    ...fieldsOf(draft),
    ...(responses && { responses }),
  });
  const lost = isUncertain(answer);
  const isThere = answer.ok || (lost && before && (await tileIds())?.some((id) => !before.includes(id)));
  if (isThere)
    tell('create Assist Tile', 'Assist Tile added successfully', {
      type: 'success',
      duration: 10_000,
      submitTxt: undefined,
    });
  else if (!answer.ok) tellFailure(answer.data.error ?? 'Failed to create Assist Tile', 'create Assist Tile');
  return Boolean(isThere);
}

export async function removeTile({ id }: WorkingAssistTile) {
  const answer = await assistTilesApi.deleteAssistTile(id);
  if (answer.ok)
    tell('Remove Assist Tile', 'Assist Tile removed successfully.', {
      type: 'success',
      duration: 10_000,
      submitTxt: undefined,
    });
  else tellFailure(answer.data.error ?? 'Failed to Remove Assist Tile', 'Remove Assist Tile Failure.');
  return answer.ok;
}
