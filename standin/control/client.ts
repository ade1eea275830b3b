import axios from 'axios';

import type { Letter } from '../service';
import type { Orders } from './orders';
import type { LoggedRequest, SocketInfo } from './readings';

/** The orders as a test or a script gives them. */
type Control = {
  [Name in keyof Orders]: (...order: Parameters<Orders[Name]>) => Promise<Awaited<ReturnType<Orders[Name]>>>;
};

/** Plays the other side from a test or a script: the TV, the community, the mailbox, a bad network. */
export const standinControl = (url: string, names: string[]) => {
  const orders = names.map((name) => [
    name,
    async (body: object = {}) => (await axios.post<unknown>(`${url}/standin/${name}`, body)).data,
  ]);
  const read = async <T>(name: string): Promise<T> => (await axios.get<T>(`${url}/standin/${name}`)).data;
  return {
    ...(Object.fromEntries(orders) as Control),
    sockets: () => read<SocketInfo[]>('sockets'),
    mailbox: () => read<Letter[]>('mailbox'),
    /** The latest requests of the app, oldest first, without secrets. */
    requests: () => read<LoggedRequest[]>('requests'),
  };
};
