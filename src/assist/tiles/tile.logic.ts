import { caughtUpList } from '@/core/forms/lists';
import type { AssistTile, AssistTileResponse } from '@/core/records/assist';

import type { StaffRow } from '../shared/staff.logic';
import type { WorkingAssistTile } from '../tasks';
import { caughtUpChoice, type Choice, firstChoice, type SelectedSubs, type SendToOption } from './sendTo.logic';

/** Whom a tile can be shown to. */
export const audiences: readonly SendToOption[] = [
  { id: 0, name: 'All Residents', value: 'ALL_RESIDENTS' },
  { id: 1, name: 'Specific groups', value: 'GROUPS', list: true },
  { id: 2, name: 'Care settings', value: 'CARE_SETTINGS', list: true },
];

/** What the form changes. */
export interface TileDraft {
  name: string;
  message: string;
  /** Their addresses. */
  managers: readonly string[];
  audience: Choice;
}

export const workingTile = ({ assist_tile: tile, notify }: AssistTile, subcategories?: AssistTileResponse[]) =>
  ({
    id: tile.id,
    label: tile.name ?? '',
    responseMessage: tile.response_message ?? '',
    type: tile.type,
    show_to: tile.show_to,
    assistants: notify,
    subcategories,
  }) satisfies WorkingAssistTile;

/** `admins` are the accounts that may look after a tile. */
export const draftOf = (tile: WorkingAssistTile, admins: readonly StaffRow[], audience: SelectedSubs): TileDraft => ({
  name: tile.label,
  message: tile.responseMessage,
  managers: admins
    .map(({ email }) => email)
    .filter((email) => tile.assistants?.users?.some((user) => user.email === email)),
  audience: firstChoice(audiences, audience),
});

/** What was changed here since the form was opened, on top of what the tile has now. */
export function caughtUp(now: TileDraft, opened: TileDraft, draft: TileDraft): TileDraft {
  const managers = caughtUpList(now.managers, opened.managers, draft.managers);
  return {
    name: draft.name === opened.name ? now.name : draft.name,
    message: draft.message === opened.message ? now.message : draft.message,
    // Two people may each have taken away one of two: somebody must still hear of the requests.
    managers: managers.length ? managers : draft.managers,
    audience: caughtUpChoice(now.audience, opened.audience, draft.audience),
  };
}
