import type { apmtWarning, switchStateDoc } from '@/core/records/rooms';

import type { dashboardCard } from '../shared/cards.logic';
import { type CardFacts, filterCards } from './filterCards.logic';

const cards: dashboardCard[] = [
  { type: 'resident', res_id: '1', room_id: 'a', display_name: 'Ann Lee' },
  { type: 'resident', res_id: '2', room_id: 'b', display_name: 'Bob Hart' },
  { type: 'apartment', room_id: 'c' },
  { type: 'community_space', room_id: 'd', display_name: 'Library' },
];
const warning = (fields: Partial<apmtWarning>) => fields as apmtWarning;
const warnings: Record<string, apmtWarning> = {
  a: warning({ is_online: true, tv_on: 1, battery_low: 15 }),
  b: warning({ is_online: true, tv_on: 0, msp_disconnected: 'yes' }),
  c: warning({ battery_low: 10 }),
};
const box = (room_id: string) => ({ room_id, switch_ids: [room_id], facility_sub_room_switches: [{ facility_sub_room: { id: room_id, name: 'Den' }, switch_ids: [room_id] }] });
const facts: CardFacts = {
  roomsById: { a: { id: 'a', type: 'Resident', number: '101' }, b: { id: 'b', type: 'Resident', number: '102' }, c: { id: 'c', type: 'Resident', number: '10' } },
  members: new Set(['2']),
  requesters: new Set(['1']),
  residentChatRooms: { 1: { unread_messages: 2 }, 2: { missed_video_calls: 1 } },
  roomChatRooms: { c: { missed_video_calls: 1 } },
  wellnessCheckStatus: { 1: { wellness_check_required: true } },
  apmtSwitchesMap: { a: box('a'), b: box('b'), c: box('c') },
  switchStateDocs: { a: { remote_control_details: { rcu_conn_state: 1 } }, b: {} } as Record<string, switchStateDoc>,
  warningOf: (id) => warnings[id],
};

it.each<[Record<string, string[]>, string, string]>([
  [{}, '', 'abcd'],
  [{ apartmentType: ['Community', 'Resident'] }, '', 'dab'],
  [{ apartmentType: ['Resident', 'All'] }, '', 'abcd'],
  [{ groups: ['9'] }, '', 'b'],
  [{ assistTiles: ['9'] }, '', 'a'],
  [{ status: ['misscall'] }, '', 'bc'],
  [{ status: ['missmsg', 'Open Wellness Check'] }, '', 'a'],
  [{ locationStatus: ['apartment_unoccupied'] }, '', 'cd'],
  [{ locationStatus: ['no_control_center_installed'] }, '', 'd'],
  [{ systemIssues: ['offline', 'lowbattery'] }, '', 'acd'],
  [{ systemIssues: ['remotedisconnected', 'mspdisconnected'] }, '', 'ab'],
  [{ systemIssues: ['tvoff'] }, '', 'b'],
  [{ systemIssues: ['tvon'], status: ['misscall'] }, '', ''],
  [{ status: ['an option of a newer server'] }, '', ''],
  [{}, '10', 'abc'],
  [{}, 'LI', 'd'],
])('%j and "%s" leave %s', (chosen, search, left) => {
  const filters = Object.fromEntries(Object.entries(chosen).map(([kind, ids]) => [kind, ids.map((id) => ({ id, name: id }))]));
  expect(filterCards(cards, filters, facts, search).map(({ room_id }) => room_id).join('')).toBe(left);
});
