import type { AssistRequest, AssistTile } from '@/core/records/assist';

import { factsOf } from '../shared/card.logic';
import { tabsOf } from '../shared/lists.logic';
import { boardRows } from './board.logic';

const request = (id: string, fields: Partial<AssistRequest> = {}): AssistRequest => ({
  id,
  assist_tile_id: '1',
  created_at: `2026-03-0${id}T10:00:00Z`,
  updated_at: `2026-03-0${id}T10:00:00Z`,
  assignee: { id: '0' },
  ...fields,
});

it.each<[string, Partial<AssistRequest>, string[]]>([
  ['that nobody has', {}, ['unassigned']],
  ['of the user', { assignee: { id: '7' } }, ['me', 'assigned']],
  ['of a colleague', { assignee: { id: '8' } }, ['assigned']],
  ['of the ticketing service', { assist_tile_type: 'Tels' }, ['assigned']],
  ['that is resolved', { assignee: { id: '7' }, closed: true }, []],
])('a request %s stands under %j', (_, fields, tabs) => expect(tabsOf(request('1', fields), '7')).toEqual(tabs));

it('a resolved request names who resolved it, if anybody did', () => {
  const status = (closed_by_name: string) =>
    factsOf(request('1', { closed: true, updated_at: '', closed_by_name }), 'resolvedAssistRequests')[1];
  expect([status('Dana'), status('')]).toEqual(['Status: Resolved by Dana', 'Status: Resolved']);
});

const tile = (id: string, name: string, managers: string[] = []): AssistTile => ({
  assist_tile: { id, name },
  notify: { users: managers.map((manager) => ({ id: manager })) },
});
const tiles = { 1: tile('1', 'Dining'), 2: tile('2', 'Maintenance', ['7']), 3: tile('3', 'Rides') };
const requests = [
  request('1', { message: 'No salt' }),
  request('2', { assist_tile_id: '2', assist_tile_response_id: '5', room_number: '10' }),
  request('3', { assist_tile_id: '2', room_number: '9' }),
  request('4', { assist_tile_id: '3' }),
];
const none = { assist_tiles: [], assist_requests: [] };
const NO_MATCH = 'There are no matches for your search in this category.';

const textsOf = (board: Pick<Parameters<typeof boardRows>[0], 'requests' | 'order' | 'search' | 'filter'>) =>
  boardRows({ tab: 'unassigned', tiles, folded: ['unassigned 3', 'me 1'], userId: '7', ...board }).map((row) =>
    row.type === 'request' ? row.request.id : row.type === 'heading' ? row.title : row.text,
  );

it.each([
  ['', 'updated_date', none, ['Maintenance (2)', '3', '2', 'Dining (1)', '1', 'Rides (1)']],
  ['', 'assigned', none, ['Maintenance (2)', '3', '2', 'Dining (1)', '1', 'Rides (1)']],
  ['', 'opened_date', none, ['Maintenance (2)', '2', '3', 'Dining (1)', '1', 'Rides (1)']],
  ['', 'room_number', none, ['Maintenance (2)', '3', '2', 'Dining (1)', '1', 'Rides (1)']],
  ['SALT', 'updated_date', none, ['Maintenance (2)', NO_MATCH, 'Dining (1)', '1', 'Rides (1)', NO_MATCH]],
  [
    '',
    'updated_date',
    { assist_tiles: [{ id: '1', name: '' }], assist_requests: [{ id: '5', name: '' }] },
    ['Maintenance (1)', '2', 'Dining (1)', '1', 'Rides (0)', 'No Assist Requests'],
  ],
])('searched for "%s", by %s, filtered by %j', (search, order, filter, shown) => {
  expect(textsOf({ requests, order, search, filter })).toEqual(shown);
});

it('what names no known tile stands last, under its own name', () => {
  const own = [{ assist_tile_id: '98', assist_tile_name: 'Nurse' }, { assist_tile_id: '99' }, {}];
  const all = own.map((fields, index) => request(String(index + 1), fields));
  const shown = ['Dining (1)', '3', 'Nurse (1)', '1', 'Assist Requests (1)', '2'];
  expect(textsOf({ requests: all, order: 'opened_date', search: '', filter: none })).toEqual(shown);
});
