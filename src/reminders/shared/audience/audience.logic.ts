import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { Subscriber } from '@/core/records/subscriber';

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

const prefixes: Record<Kind, string> = { resident: 'Resident', room: 'Room', group: 'Group', care_setting: 'Group' };

/** As requests name them. */
export const subscriberIds = (chosen: readonly Subscriber[]) =>
  chosen.flatMap(({ id, subType }) => (subType ? `${prefixes[subType]}:${id}` : [])).join(',');

/** Which of the kinds names a mixed audience, as stored ones may be. */
const ranked: readonly Kind[] = ['resident', 'group', 'care_setting', 'room'];

interface Audience {
  reminderSendTo?: readonly { value?: unknown }[];
  selectedSubscribers: readonly Subscriber[];
}

/** Everybody of a kind, or chosen ones: as residents all of them, else those of their kind. */
export function audienceOf({ reminderSendTo = [], selectedSubscribers }: Audience) {
  const everybody = reminderSendTo[0]?.value as 'ALL_RESIDENTS' | 'ALL_ROOMS' | undefined;
  const kind = ranked.find((one) => ofKind(selectedSubscribers, one).length > 0);
  const counted = kind && kind !== 'resident' ? ofKind(selectedSubscribers, kind) : selectedSubscribers;
  return { everybody, kind: everybody ? undefined : kind, count: counted.length };
}

type Stored = { id: Id; name?: string | null; display_name?: string | null; care_setting?: boolean };

/** The audience of a stored reminder, which may be of several kinds. */
export function subscribersIn(
  { residents, groups, rooms }: { residents?: Stored[]; groups?: Stored[]; rooms?: { rooms?: Stored[] } },
  careSettings: readonly Pick<ListItem, 'id'>[] = [],
): Subscriber[] {
  const as = (list: Stored[] | undefined, kindOf: (one: Stored) => Kind) =>
    (list ?? []).map((one) => ({ ...one, name: one.name || one.display_name || '', subType: kindOf(one) }));
  const isCareSetting = ({ id, care_setting }: Stored) =>
    care_setting || careSettings.some((other) => sameId(other.id, id));
  return [
    ...as(groups, (group) => (isCareSetting(group) ? 'care_setting' : 'group')),
    ...as(residents, () => 'resident'),
    ...as(rooms?.rooms, () => 'room'),
  ];
}
