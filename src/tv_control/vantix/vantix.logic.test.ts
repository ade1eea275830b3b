import type { Relative } from '@/core/records/residents';
import type { switchStateDoc } from '@/core/records/rooms';

import type { favTile } from '../shared/favourites/tiles.logic';
import type { webRtcPageMessage } from '../shared/live_view/messages.logic';
import { powerStatusOf } from '../shared/tvPowerStatus';
import { conflictOf, relativeBehind } from './conflict.logic';
import { launchCommand } from './launch.logic';

test.each<[switchStateDoc | undefined, knowsItself: boolean, string]>([
  [{ power_state: -1, msp_status: 1 }, true, 'Unknown'],
  [{ power_state: 0 }, true, 'Off'],
  [{ power_state: 1, msp_status: '2' as never }, false, 'On'],
  [{ msp_status: 1 }, false, 'Off'],
  [{ power_state: 1, msp_status: 3 }, false, 'Unknown'],
  [undefined, false, 'Unknown'],
])('a TV box that reports %j (by itself: %s) has a TV that is %s', (doc, knowsItself, status) =>
  expect(powerStatusOf(doc, knowsItself)).toBe(status),
);

const bob = { user: { id: 7, email: 'bob@example.com', name: 'Bob' } } as unknown as Relative;

test.each<[webRtcPageMessage, name: string | undefined]>([
  [{ type: 'busy', reason: 'vantix', activeId: 'bob@example.com' }, 'Bob'],
  [{ type: 'busy', reason: 'vantix', activeId: '7' }, 'Bob'],
  [{ type: 'busy', reason: 'vantix' }, ''],
  [{ type: 'hangUp', reason: 'video_call', activeId: '7' }, 'Bob'],
  [{ type: 'hangUp', reason: 'video_call', activeId: 'bob@example.com' }, ''],
  [{ type: 'forceHangUp', reason: 'vantix', activeId: 'bob@example.com' }, 'Bob'],
  [{ type: 'noframes' }, undefined],
])('behind %j is %s', (message, name) => {
  const conflict = conflictOf(message);
  expect(conflict && relativeBehind(conflict, [bob])).toBe(name);
});

const app: favTile = { id: '1', name: 'News', type: 'app', Obj: { fav_type: 'App', model: { id: '1', name: 'News' } } };

test.each<[favTile, launches: boolean, command: object | undefined]>([
  [app, true, { command: 'favorite_launch', data: { fav_type: 'App', fav_model: { id: '1', name: 'News' } } }],
  [
    { id: 'Photo', type: 'Photo', Obj: { fav_type: 'Photo' } },
    true,
    { command: 'favorite_launch', data: { fav_type: 'Photo', fav_model: {} } },
  ],
  [app, false, { command: 'search', data: { type: 'Launch News' } }],
  [{ id: '44', number: 7, type: 'channel' }, false, { command: 'search', data: { type: 'Tune to 7' } }],
  [{ id: '3', type: 'device' }, false, { command: 'switch', data: '3' }],
  [{ id: '9', type: 'webPage', command: 'open' }, false, { command: 'open', data: { type: 'doc', id: '9' } }],
  [{ id: 'Video', type: 'Video', command: 'videos' }, false, { command: 'videos', data: {} }],
  [{ id: 'Weather', type: 'Weather', command: 'weather' }, false, undefined],
])('%j starts (all at once: %s) by %j', (tile, launches, command) =>
  expect(launchCommand(tile, launches)).toEqual(command),
);
