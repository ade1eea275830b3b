import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';

import { get, post } from './request';

const { control } = apiRoutes;

/** What a TV box is asked to do; the shape of the data belongs to the command. */
interface controlCommand {
  command: string;
  data: unknown;
  /** Empty on a socket channel that already names the box or the call. */
  switch_id: Id;
}
type Command = Omit<controlCommand, 'switch_id'>;

/** A key that is obeyed long after it was pressed does harm. */
const timeout = 10_000;

const send = (route: string, { command, data }: Command, switch_id: Id) =>
  post(route, { payload: JSON.stringify({ data, command, switch_id }), switch_id }, { options: { timeout } });

/** Commands for TV boxes, which the server passes on. */
export const boxCommandApi = {
  sendCommand: (command: Command, switchId: Id) => send(control.command, command, switchId),
  sendMessage: (command: Command, switchId: Id) => send(control.message, command, switchId),
  /** Asks for the next picture of a live view. */
  sendHBCmd: (switchId: Id, pubsub_channel = '') =>
    send(
      control.command,
      { command: 'snapshot', data: { type: 'vantix', ...(pubsub_channel && { pubsub_channel }) } },
      switchId,
    ),
  getPubsubChannel: (resident_id: Id) => get<{ channel: string }>(control.pubsub_channel, { resident_id }),
};
