/*
 * Decides which dashboard cards are left after the chosen filters and the search text. Each option
 * the server offers is mapped to a small test on a card and the facts, and filterCards combines
 * the tests. Everything is passed in, so the functions here read no store and change none of their
 * input.
 */
import type { residentChatRoom } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { apmtSwitches, apmtWarning, switchStateDoc } from '@/core/records/rooms';
import { contains } from '@/core/text/contains';

import { isInSetup, isRemoteDisconnected } from '../shared/boxStatus.logic';
import type { dashboardCard, RoomsById } from '../shared/cards.logic';

/** What the filters ask about; the store's records, and the answers of the server about the chosen groups and assist tiles. */
export interface CardFacts {
  roomsById: RoomsById;
  /** Residents of the chosen groups. */
  members: ReadonlySet<string>;
  /** Residents with an unresolved request of a chosen assist tile. */
  requesters: ReadonlySet<string>;
  /**
   * Keyed by resident id, while the room chat rooms, warnings and switches go by room id.
   */
  residentChatRooms: Readonly<Record<Id, Partial<residentChatRoom>>>;
  roomChatRooms: Readonly<Record<Id, Pick<residentChatRoom, 'missed_video_calls'>>>;
  wellnessCheckStatus: Readonly<Record<Id, { wellness_check_required?: boolean }>>;
  apmtSwitchesMap: Readonly<Record<Id, apmtSwitches>>;
  switchStateDocs: Readonly<Record<Id, switchStateDoc>>;
  warningOf(roomId: Id): apmtWarning | undefined;
}

/**
 * Results are read as true or false, so a test may return an id, a count or undefined as it is.
 */
type Test = (card: dashboardCard, facts: CardFacts) => unknown;

/** Whether the first TV box of one of the card's rooms is in that state. */
const someBox =
  (state: (doc: switchStateDoc | undefined) => boolean): Test =>
  ({ room_id }, { apmtSwitchesMap, switchStateDocs }) =>
    apmtSwitchesMap[room_id]?.facility_sub_room_switches?.some(({ switch_ids }) =>
      state(switchStateDocs[switch_ids[0] ?? '']),
    );

/**
 * Holds if at least one of the fields is set. A room without a warning record fails the test.
 */
const warns =
  (...fields: (keyof apmtWarning)[]): Test =>
  ({ room_id }, { warningOf }) => {
    const warning = warningOf(room_id);
    return fields.some((field) => warning?.[field]);
  };

const isOnline = warns('is_online');
/**
 * Ties a system issue to a room that is online. Without it, a room with no record would pass
 * not(tvIsOn) and be listed as having its TV off.
 */
const online =
  (test: Test): Test =>
  (card, facts) =>
    isOnline(card, facts) && test(card, facts);
/**
 * Turns a missing value into true as well: a room without a warning record counts as offline, and
 * one without switches as having no control center.
 */
const not =
  (test: Test): Test =>
  (card, facts) =>
    !test(card, facts);

/**
 * The value must be exactly 1; both 0 and a missing value count as not on.
 */
const tvIsOn: Test = ({ room_id }, { warningOf }) => warningOf(room_id)?.tv_on === 1;
const hasBox: Test = ({ room_id }, { apmtSwitchesMap }) => apmtSwitchesMap[room_id]?.facility_sub_room_switches?.length;

/** The options that the server offers, by the list that holds the chosen ones. */
const options: Record<string, Record<string, Test>> = {
  apartmentType: {
    All: () => true,
    Resident: ({ type }) => type === 'resident',
    Community: ({ type }) => type === 'community_space',
  },
  status: {
    // A missed call counts whether it is stored for the resident or for the room, so apartments
    // without a resident can match too.
    misscall: ({ res_id, room_id }, { residentChatRooms, roomChatRooms }) =>
      residentChatRooms[res_id ?? '']?.missed_video_calls || roomChatRooms[room_id]?.missed_video_calls,
    missmsg: ({ res_id }, { residentChatRooms }) => residentChatRooms[res_id ?? '']?.unread_messages,
    'Open Wellness Check': ({ res_id }, { wellnessCheckStatus }) =>
      wellnessCheckStatus[res_id ?? '']?.wellness_check_required,
  },
  locationStatus: {
    // Occupied means that the card has a resident id; cards of community spaces without one
    // therefore fall under unoccupied.
    apartment_occupied: ({ res_id }) => res_id,
    apartment_unoccupied: ({ res_id }) => !res_id,
    control_center_installed: hasBox,
    no_control_center_installed: not(hasBox),
  },
  systemIssues: {
    tvon: online(tvIsOn),
    tvoff: online(not(tvIsOn)),
    lowbattery: online(warns('battery_low')),
    cameradisconnected: online(warns('camera_disconnected')),
    remotedisconnected: online(someBox(isRemoteDisconnected)),
    mspdisconnected: online(warns('msp_disconnected')),
    mspfallback: online(warns('msp_fallback')),
    mspnotcallibrated: online(warns('msp_not_calibrated')),
    mspnotconfigured: online(warns('msp_not_configured')),
    controlcentersetup: online(someBox(isInSetup)),
    'TV Unknown': online(warns('msp_not_configured', 'msp_fallback', 'msp_not_calibrated', 'msp_disconnected')),
    offline: not(isOnline),
  },
};

export type SelectedFilters = Readonly<Record<string, readonly ListItem[]>>;

/**
 * Counts options and not kinds: two statuses and one group make 3.
 */
export const countFilters = (filters: SelectedFilters) => Object.values(filters).flat().length;

/** Options of one kind widen the result, kinds narrow it, and the search text narrows it last. */
export function filterCards(
  cards: readonly dashboardCard[],
  filters: SelectedFilters,
  facts: CardFacts,
  search: string,
) {
  const chosen = (kind: string) => filters[kind] ?? [];
  // An option without a test here matches nothing instead of being skipped. Chosen alone it leaves
  // no cards, and beside a known option of its kind it changes nothing.
  const testsOf = (kind: string) => chosen(kind).map(({ id }) => options[kind]?.[id] ?? (() => false));

  // The cards follow the order in which the types were chosen.
  const types = testsOf('apartmentType');
  // The Set drops cards that several types match and keeps the first place of each. Resident then
  // All gives a, b from the first and a, b, c, d from the second, which ends as a, b, c, d.
  let left = types.length
    ? [...new Set(types.flatMap((test) => cards.filter((card) => test(card, facts))))]
    : [...cards];
  // Ids are turned into strings because the set holds strings, and a number would not be found in
  // it. Cards without a resident drop out as soon as a group is chosen.
  if (chosen('groups').length) left = left.filter(({ res_id }) => res_id && facts.members.has(String(res_id)));
  if (chosen('assistTiles').length) left = left.filter(({ res_id }) => res_id && facts.requesters.has(String(res_id)));
  // Each kind filters what the previous one left, and a kind with nothing chosen is passed over,
  // since some() on an empty list would remove every card.
  for (const kind of ['status', 'locationStatus', 'systemIssues']) {
    const tests = testsOf(kind);
    if (tests.length) left = left.filter((card) => tests.some((test) => test(card, facts)));
  }
  // A match in the name or in the room number is enough; an empty search keeps all that is left.
  return search
    ? left.filter(
        ({ display_name, room_id }) =>
          contains(display_name, search) || contains(facts.roomsById[room_id]?.number, search),
      )
    : left;
}
