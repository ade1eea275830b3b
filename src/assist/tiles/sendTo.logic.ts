import { toggled } from '@/core/forms/lists';

/** Whom something is for: everybody of a kind, or some of one list. */
export interface SendToOption {
  id: number;
  name: string;
  value: string;
  /** A list, from which single ones are chosen. */
  list?: boolean;
}

/** What is ticked or chosen when the field opens. */
export interface SelectedSubs {
  parent?: readonly string[];
  group?: readonly string[];
  care_settings?: readonly string[];
  individual_admins?: readonly string[];
}

export interface SendToSelection {
  send_to: string;
  subscriber_ids_2: string;
  isValid: boolean;
}

export interface Choice {
  /** Values of the options. */
  parents: readonly string[];
  /** Of the one list among them, as the server names them. */
  ticked: readonly string[];
  error: string;
}

const group = (id: string) => `Group:${id}`;
const labels: Record<string, string> = {
  GROUPS: 'group',
  CARE_SETTINGS: 'care setting',
  INDIVIDUAL_ADMINS: 'admin',
};
const isList = (value: string | undefined) => value !== undefined && value in labels;
const pleaseTick = (value: string) => `Please select at least one ${labels[value]}`;

/** Single ones that were stored win over everybody of a kind. */
export function firstChoice(options: readonly SendToOption[], given: SelectedSubs): Choice {
  const stored: Record<string, readonly string[]> = {
    GROUPS: (given.group ?? []).map(group),
    CARE_SETTINGS: (given.care_settings ?? []).map(group),
    INDIVIDUAL_ADMINS: given.individual_admins ?? [],
  };
  const list = options.filter(({ value }) => stored[value]?.length).at(-1)?.value;
  if (list) return { parents: [list], ticked: stored[list]!, error: '' };
  const parents = given.parent ?? [];
  return { parents, ticked: [], error: parents.length ? '' : 'Please select at least one Item' };
}

/** A press on an option: `several` may be combined as long as they are no lists. */
export function pressParent({ parents, ticked, error }: Choice, value: string, several: boolean): Choice {
  if (isList(value))
    return parents.includes(value)
      ? { parents, ticked, error }
      : { parents: [value], ticked: [], error: pleaseTick(value) };
  if (!several) return { parents: [value], ticked: [], error: '' };
  const plain = parents.filter((one) => !isList(one));
  return { parents: toggled(plain, value), ticked: [], error: '' };
}

/** A press on one of a list; the ticks of any other list go. */
export function pressChild(choice: Choice, value: string, children: readonly { id: string }[], id: string): Choice {
  const before = choice.parents.includes(value) ? choice.ticked : [];
  const ticked = children.map((child) => child.id).filter((one) => (one === id) !== before.includes(one));
  return { parents: [value], ticked, error: ticked.length ? '' : pleaseTick(value) };
}

/** As the screen around it saves it. */
export function selectionOf({ parents, ticked, error }: Choice): SendToSelection {
  const chosen = ticked.length ? [] : parents;
  return { send_to: chosen.join(','), subscriber_ids_2: ticked.join(','), isValid: !error };
}
