import type { AssistRequest } from '@/core/records/assist';
import type { TileOnBoard } from '@/core/store/assist';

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

const tile = (id: string, name: string, managers: string[] = [], collapsed = false): TileOnBoard => ({
  assist_tile: { id, name },
  notify: { users: managers.map((manager) => ({ id: manager })) },
  collapsed: { me: false, assigned: false, unassigned: collapsed },
});
const tiles = { 1: tile('1', 'Dining'), 2: tile('2', 'Maintenance', ['7']), 3: tile('3', 'Rides', [], true) };
const requests = [
  request('1', { message: 'No salt' }),
  request('2', { assist_tile_id: '2', assist_tile_response_id: '5', room_number: '10' }),
  request('3', { assist_tile_id: '2', room_number: '9' }),
  request('4', { assist_tile_id: '3' }),
  request('5', { assist_tile_id: '99' }),
];
const none = { assist_tiles: [], assist_requests: [] };
const NO_MATCH = 'There are no matches for your search in this category.';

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
  const rows = boardRows({ tab: 'unassigned', requests, tiles, userId: '7', order, search, filter });
  const texts = rows.map((row) =>
    row.type === 'request' ? row.request.id : row.type === 'heading' ? row.title : row.text,
  );
  expect(texts).toEqual(shown);
});
