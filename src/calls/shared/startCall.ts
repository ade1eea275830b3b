import type { Id } from '@/core/records/common';

import { callDesk, type CallWish, type RoomCallWish } from './callDesk';

export type CallType = CallWish['callType'];

let wishes = 0;

function prepare(wish: Omit<CallWish, 'id'> | Omit<RoomCallWish, 'id'>) {
  if (callDesk.isBusy()) return;
  wishes += 1;
  callDesk.take({ phase: 'preparing', call: { ...wish, id: `wish ${wishes}` } });
}

/** Asks what has to be asked and calls the resident's TV. Does nothing during another call. */
export const startCall = (residentId: Id, callType: CallType = 'normal', ctx?: CallWish['ctx']) =>
  prepare({ residentId, callType, ctx });

/** The same for the TV of an apartment or community space. */
export const startRoomCall = (roomId: Id) => prepare({ roomId });
