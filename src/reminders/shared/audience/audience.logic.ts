import { sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { Subscriber } from '@/core/store/broadcast';

export type Kind = NonNullable<Subscriber['subType']>;

export const ofKind = (chosen: readonly Subscriber[], kind: Kind) => chosen.filter(({ subType }) => subType === kind);

/** What a press on a row leaves: an audience is of one kind, and where only `one` may be chosen, the choice moves. */
export function press(
  chosen: readonly Subscriber[],
  pressed: Subscriber & { subType: Kind },
  one: boolean,
): Subscriber[] {
  const before = ofKind(chosen, pressed.subType);
  const others = before.filter(({ id }) => !sameId(id, pressed.id));
  if (others.length < before.length) return others;
  return one ? [pressed] : [...before, pressed];
}

/** From A to Z, whatever the case. */
export const byName = (rows: readonly ListItem[]) =>
  [...rows].sort((a, b) => a.name.toLowerCase().localeCompare(b.name.toLowerCase()));
