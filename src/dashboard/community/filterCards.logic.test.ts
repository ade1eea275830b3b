/*
 * Runs filterCards over four fixed cards and compares the room ids that are left, joined into one
 * string. Each option is first tried alone, then come combinations of kinds, the order of types,
 * and the search.
 */
import type { apmtWarning, switchStateDoc } from '@/core/records/rooms';

import type { dashboardCard } from '../shared/cards.logic';
import { type CardFacts, filterCards } from './filterCards.logic';

/**
 * One-letter room ids keep the expected results short: 'ab' means that the cards of rooms a and b
 * are left, in that order. Rooms c and d have no resident.
 */
const cards: dashboardCard[] = [
  { type: 'resident', res_id: '1', room_id: 'a', display_name: 'Ann Lee' },
  { type: 'resident', res_id: '2', room_id: 'b', display_name: 'Bob Hart' },
  { type: 'apartment', room_id: 'c' },
  { type: 'community_space', room_id: 'd', display_name: 'Library' },
];
const warning = (fields: Partial<apmtWarning>) => fields as apmtWarning;
/**
 * Room c has a low battery and two disconnections but no is_online, so it must turn up under
 * offline and under no other system issue.
 */
const warnings: Record<string, apmtWarning> = {
  a: warning({ is_online: true, tv_on: 1, battery_low: 15, msp_fallback: 'yes' }),
  b: warning({ is_online: true, tv_on: 0, camera_disconnected: 'yes', msp_disconnected: 'yes' }),
  c: warning({ battery_low: 10, camera_disconnected: 'yes', msp_disconnected: 'yes' }),
  d: warning({ is_online: true, msp_not_configured: 'yes', msp_not_calibrated: 'yes' }),
};
/**
 * The room id doubles as the switch id, so the state documents below can be keyed by the room's
 * letter.
 */
const box = (room_id: string) => ({
  room_id,
  switch_ids: [room_id],
  facility_sub_room_switches: [{ facility_sub_room: { id: room_id, name: 'Den' }, switch_ids: [room_id] }],
});
/**
 * Resident 2 is in the chosen group and resident 1 has the assist request. The missed call of room
 * c is stored by room, which checks that misscall looks there as well. Room d has no box.
 */
const facts: CardFacts = {
  roomsById: {
    a: { id: 'a', type: 'Resident', number: '101' },
    b: { id: 'b', type: 'Resident', number: '102' },
    c: { id: 'c', type: 'Resident', number: '10' },
  },
  members: new Set(['2']),
  requesters: new Set(['1']),
  residentChatRooms: { 1: { unread_messages: 2 }, 2: { missed_video_calls: 1 } },
  roomChatRooms: { c: { missed_video_calls: 1 } },
  wellnessCheckStatus: { 1: { wellness_check_required: false }, 2: { wellness_check_required: true } },
  apmtSwitchesMap: { a: box('a'), b: box('b'), c: box('c') },
  switchStateDocs: { a: { remote_control_details: { rcu_conn_state: 1 } }, b: { current_state: 6 } } as Record<
    string,
    switchStateDoc
  >,
  warningOf: (id) => warnings[id],
};

/**
 * The expected rooms for each option when it is chosen alone. An option that the code doesn't know
 * leaves no card.
 */
const options: Record<string, Record<string, string>> = {
  status: { misscall: 'bc', missmsg: 'a', 'Open Wellness Check': 'b', 'an option of a newer server': '' },
  locationStatus: {
    apartment_occupied: 'ab',
    apartment_unoccupied: 'cd',
    control_center_installed: 'abc',
    no_control_center_installed: 'd',
  },
  systemIssues: {
    tvon: 'a',
    tvoff: 'bd',
    lowbattery: 'a',
    cameradisconnected: 'b',
    remotedisconnected: 'a',
    mspdisconnected: 'b',
    mspfallback: 'a',
    mspnotcallibrated: 'd',
    mspnotconfigured: 'd',
    controlcentersetup: 'b',
    'TV Unknown': 'abd',
    offline: 'c',
  },
};

// The types Community and Resident give 'dab', as the order of choice decides, while Resident and
// All give 'abcd' without repeating a or b. Offline and low battery leave a and c, and missed
// calls narrow that to c. Searching '10' finds the numbers 101, 102 and 10; 'LI' finds Library
// despite the capitals.
it.each<[Record<string, string[]>, string, string]>([
  ...Object.entries(options).flatMap(([kind, cases]) =>
    Object.entries(cases).map(([id, left]): [Record<string, string[]>, string, string] => [{ [kind]: [id] }, '', left]),
  ),
  [{}, '', 'abcd'],
  [{ apartmentType: ['Community', 'Resident'] }, '', 'dab'],
  [{ apartmentType: ['Resident', 'All'] }, '', 'abcd'],
  [{ groups: ['9'] }, '', 'b'],
  [{ assistTiles: ['9'] }, '', 'a'],
  [{ status: ['missmsg', 'Open Wellness Check'] }, '', 'ab'],
  [{ systemIssues: ['offline', 'lowbattery'], status: ['misscall'] }, '', 'c'],
  [{ systemIssues: ['tvon'], status: ['misscall'] }, '', ''],
  [{}, '10', 'abc'],
  [{}, 'LI', 'd'],
])('%j and "%s" leave %s', (chosen, search, left) => {
  // Turns the bare ids of the table into the list items that the filters hold.
  const filters = Object.fromEntries(
    Object.entries(chosen).map(([kind, ids]) => [kind, ids.map((id) => ({ id, name: id }))]),
  );
  expect(
    filterCards(cards, filters, facts, search)
      .map(({ room_id }) => room_id)
      .join(''),
  ).toBe(left);
});
