import type { AssistTile, AssistTileResponse } from '@/core/records/assist';

import type { StaffRow } from '../shared/staff.logic';
import type { WorkingAssistTile } from '../tasks';
import { type Choice, firstChoice, type SelectedSubs, type SendToOption } from './sendTo.logic';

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

/** The draft as `editsOf` compares it: each manager and each tick by itself, since two people may change one list. */
export type TileValues = Record<string, string | true | undefined>;
const [MANAGER, SHOWN_TO] = ['manager ', 'shown to '];
const marks = (kind: string, ids: readonly string[]) => Object.fromEntries(ids.map((id) => [kind + id, true as const]));
const marked = (kind: string, values: TileValues) =>
  Object.keys(values).flatMap((key) => (values[key] && key.startsWith(kind) ? key.slice(kind.length) : []));

export const valuesOf = ({ name, message, managers, audience }: TileDraft): TileValues => ({
  name,
  message,
  parents: audience.parents.join(),
  ...marks(MANAGER, managers),
  ...marks(SHOWN_TO, audience.ticked),
});

/** What goes out: the changes made here lie over what the tile has now. */
export function mergedDraft(whole: TileValues, changes: TileValues, draft: TileDraft): TileDraft {
  const [managers, ticked] = [marked(MANAGER, whole), marked(SHOWN_TO, whole)];
  const { name, message, parents } = whole as Record<string, string>;
  // Two people's ticks add up within one list. If either has chosen another list, the choice made here counts alone.
  const ofOneList = !('parents' in changes) && parents === draft.audience.parents.join() && ticked.length > 0;
  const isChosen = Object.keys(changes).some((key) => key === 'parents' || key.startsWith(SHOWN_TO));
  return {
    name: name ?? '',
    message: message ?? '',
    // Two people may each have taken away one of two: somebody must still hear of the requests.
    managers: managers.length ? managers : draft.managers,
    audience: isChosen && !ofOneList ? draft.audience : { parents: (parents ?? '').split(','), ticked, error: '' },
  };
}
