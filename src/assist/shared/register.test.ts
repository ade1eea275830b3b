import { assistRequestApi } from '@/core/api/assistRequestApi';
import type { BusMessage } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import type { AssistRequest } from '@/core/records/assist';
import type { profile } from '@/core/records/user';
import { appStore } from '@/core/store/appStore';
import { resetScopes } from '@/core/store/declareSlice';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

import { followRequests, requestEvents } from './register';

const { dispatch, getState } = appStore;
const residents = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9'];

/** The same numbers between 0 and 1 for the same seed. */
const chances = (seed: number) => () => {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
};

/** A server with more open requests than a page holds, whose answers and events come late, or never while the phone is offline. */
function madeUpServer(chance: () => number) {
  let time = 0;
  let connection = 1;
  let sound = chance() < 0.5;
  const requests: AssistRequest[] = [];
  const rooms = Object.fromEntries(residents.map((id) => [id, `10${id}`]));
  const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value));
  const shown = (one: AssistRequest) => copy({ ...one, room_number: rooms[one.resident_id!] });
  const after = (most: number) => new Promise((resolve) => setTimeout(resolve, chance() * most));

  async function answer<T>(data: () => T) {
    await after(500);
    const ok = connection > 0 && (sound || chance() > 0.05);
    const now = ok && data();
    await after(chance() < 0.1 ? 8000 : 500);
    return ok ? { ok, data: now as T } : ({ ok: false, reason: 'unanswered', data: {} } as const);
  }
  async function tell(type: string, payload: object, most = 1000) {
    const told = connection;
    await after(most);
    if (told > 0 && told === connection) messageService.send({ type, payload: copy(payload) } as BusMessage);
  }
  /** What happens in chats is told by the server itself, one after the other. */
  let saying = Promise.resolve();
  function say(type: string, payload: object) {
    const [before, now] = [saying, connection];
    const arrival = after(1000);
    saying = before
      .then(() => arrival)
      .then(() => {
        if (now > 0 && now === connection) messageService.send({ type, payload: copy(payload) } as BusMessage);
      });
  }
  const writes = (chat_contact_type: string, chat_room: AssistRequest['chat_room']) =>
    say('RECEIVE_NEW_CHAT_MESSAGE', {
      chat_room_creator_type: 'AssistRequestChat',
      chat_contact_type,
      message: { chat_room_id: chat_room!.id },
    });
  const list = () =>
    requests.filter(({ closed }) => !closed).sort((a, b) => Number(b.updated_at) - Number(a.updated_at));
  jest.spyOn(assistRequestApi, 'getAssistRequests').mockImplementation(({ page, per_page: size }) =>
    answer(() => ({
      data: list()
        .slice((page - 1) * size, page * size)
        .map(shown),
    })),
  );
  jest
    .spyOn(assistRequestApi, 'getAssistRequest')
    .mockImplementation((id) => answer(() => shown(requests.find((one) => one.id === id)!)));

  const raise = () => {
    const [id, resident_id] = [String(requests.length + 1), residents[Math.floor(chance() * 10)]!];
    const chat_room = { id: `chat ${id}`, unread_messages: 0 };
    const moments = { created_at: '', updated_at: String((time += 1)) };
    requests.push({ id, resident_id, chat_room, assist_tile_id: 1, assignee: { id: '0' }, ...moments });
    void tell('NEW_ASSIST_REQUEST', { assist_request: shown(requests.at(-1)!) });
  };
  const change = (type: string, fields: Partial<AssistRequest>) => (one: AssistRequest) => {
    Object.assign(one, fields, { updated_at: String((time += 1)) });
    // The colleague's phone tells only when it has its answer.
    void tell(type, { id: one.id, resident_id: one.resident_id }, 3000);
  };
  const changes = [
    raise,
    change('ASSIST_REQUEST_ASSIGNED', { assignee: { id: 'me' } }),
    change('ASSIST_REQUEST_ASSIGNED', { assignee: { id: 'Tom' } }),
    change('ASSIST_REQUEST_UNASSIGNED', { assignee: { id: '0' } }),
    // Seldom: after a closing the whole list is read again, which would hide the faults that this test looks for.
    ...(chance() < 0.3 ? [change('ASSIST_REQUEST_RESOLVED_V2', { closed: true })] : []),
    (one: AssistRequest) => {
      one.chat_room!.unread_messages! += 1;
      one.updated_at = String((time += 1));
      writes('Resident', one.chat_room);
    },
    ({ chat_room }: AssistRequest) => writes('User', chat_room),
    (one: AssistRequest) => {
      one.chat_room!.unread_messages = 0;
      say('READ_CHAT_MESSAGE', { chat_room_id: one.chat_room!.id });
    },
    ({ resident_id = '' }: AssistRequest) => {
      rooms[resident_id] = String((time += 1));
      void tell(chance() < 0.5 ? 'RESIDENT_UPDATED' : 'RESIDENT_REMOVED', { resident_id });
    },
  ];
  for (let count = 0; count < 35; count += 1) raise();
  const marks = () => residents.map((id) => list().filter(({ resident_id }) => resident_id === id).length);
  /** As the dashboard does. */
  async function loadResidents() {
    const now = await answer(() =>
      marks().map((unresolved_assist_requests, id) => ({ id: String(id), name: '', unresolved_assist_requests })),
    );
    if (now.ok) dispatch(residentActions.setResidents(now.data));
  }
  void loadResidents();
  async function go() {
    changes[Math.floor(chance() * changes.length)]!(list()[Math.floor(chance() * list().length)]!);
    await jest.advanceTimersByTimeAsync(chance() * 600);
  }
  return {
    go,
    /** Colleagues go on meanwhile. */
    async breakOff() {
      connection = -connection;
      for (let step = 0; step < 5; step += 1) await go();
      connection = 1 - connection;
      dispatch(socketActions.setHearings(getState().socket.hearings + 1));
      void loadResidents();
    },
    heal: () => (sound = true),
    open: () => list().map(shown),
    marks,
  };
}

const told = (requests: readonly AssistRequest[]) =>
  requests.map((one) => `${one.id} ${one.assignee.id} ${one.room_number} ${one.chat_room?.unread_messages}`).sort();
const ofNobody = ({ assignee }: AssistRequest) => assignee.id === '0';

test('whatever comes late, in another order or never, board and marks end as the server has it', async () => {
  jest.useFakeTimers();
  onBus(requestEvents);
  followRequests();
  for (let seed = 1; seed <= 200; seed += 1) {
    const chance = chances(seed);
    const server = madeUpServer(chance);
    dispatch(resetScopes(['community']));
    dispatch(userActions.setProfile({ id: 'me', role: 'staff' } as profile));
    dispatch(userActions.setSelectedCommunityId('1'));
    dispatch(userActions.setModuleConfig(['AssistRequest']));
    for (let step = 0; step < 60; step += 1) await (chance() < 0.05 ? server.breakOff() : server.go());
    server.heal();
    await jest.advanceTimersByTimeAsync(90_000);

    const { assist, resident } = getState();
    const open = server.open();
    const { me, unassigned, assigned } = assist.tabRequests;
    expect({ seed, me: told(me), unassigned: told(unassigned), assigned: told(assigned) }).toEqual({
      seed,
      me: told(open.filter(({ assignee }) => assignee.id === 'me')),
      unassigned: told(open.filter(ofNobody)),
      assigned: told(open.filter((one) => !ofNobody(one))),
    });
    if (resident.residents.length)
      expect(resident.residents.map((one) => one.unresolved_assist_requests)).toEqual(server.marks());
  }
});
