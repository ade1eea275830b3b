import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import axios from 'axios';
import { io, type Socket } from 'socket.io-client';

import { startStandin } from './standin';

let standin: Awaited<ReturnType<typeof startStandin>>;
beforeAll(async () => {
  standin = await startStandin({ scenario: 'roads' });
});
afterAll(() => standin.close());

const ask = async (method: string, path: string, token = '', fields?: Record<string, string>, server = standin) => {
  const { status, data } = await axios.request<Record<string, unknown>>({
    method,
    url: server.url + path,
    data: fields,
    headers: { authorization: `Token token=${token}`, 'content-type': 'multipart/form-data' },
    validateStatus: () => true,
  });
  return { status, data };
};

const signIn = async (email: string) => {
  const token = String((await ask('POST', '/clients/register', '', { device_id: 'test' })).data.access_token);
  await ask('POST', '/users/send_otp_to_signin', '', { type: 'email', value: email });
  const wrong = await ask('POST', '/clients/signin_using_otp', token, { type: 'email', value: email, otp: '000000' });
  expect(wrong.data).toEqual({ success: false, message: 'invalid_otp', total_attempts: 5, current_attempts: 1 });
  expect((await ask('GET', '/elder_care/users/details', token)).status).toBe(401);
  const right = await ask('POST', '/clients/signin_using_otp', token, { type: 'email', value: email, otp: '246810' });
  expect(right.data).toEqual({ success: true });
  return token;
};

test('a relative signs in with the right code only, and reads their own resident only', async () => {
  const token = await signIn('family@example.com');
  expect((await ask('GET', '/elder_care/users/details', token)).data).toMatchObject({ name: 'Emily Lee' });
  expect((await ask('GET', '/elder_care/resident?version=2&resident_id=201', token)).data).toMatchObject({
    name: 'Ann Lee',
  });
  expect((await ask('GET', '/elder_care/resident?version=2&resident_id=202', token)).status).toBe(403);
  expect((await ask('GET', '/elder_care/residents?facility_id=1', token)).status).toBe(403);
});

test('what one says in a room reaches everyone in it, the speaker too, and nobody outside', async () => {
  const connect = async (email: string): Promise<Socket> =>
    io(`${standin.url}/socket.io`, {
      transports: ['websocket'],
      query: { token: await signIn(email) },
      forceNew: true,
    });
  const staff = await connect('staff@example.com');
  const relative = await connect('family@example.com');
  try {
    const room = 'facility_1';
    expect(await staff.emitWithAck('room', room)).toEqual({ success: true });
    for (const other of [room, null]) expect(await relative.emitWithAck('room', other)).toEqual({ success: false });
    const heard = new Promise((resolve) => staff.on(room, resolve));
    const outsider = jest.fn();
    relative.on(room, outsider);
    const message = { data: { type: 'GROUP_UPDATED', payload: { facility_id: '1' } } };
    await staff.emitWithAck('speak', { room, message });
    expect(await heard).toEqual(message);
    expect(outsider).not.toHaveBeenCalled();
  } finally {
    staff.close();
    relative.close();
  }
});

test('what a right allowed ends with it, and a relative speaks for nobody else', async () => {
  const [staff, token] = [await signIn('staff@example.com'), await signIn('family@example.com')];
  const command = { switch_id: '501', payload: JSON.stringify({ command: 'control', data: { op: 'Mute' } }) };
  const statuses = async () => [
    (await ask('POST', '/elder_care/control/commands', token, command)).status,
    (await ask('GET', '/elder_care/rooms/get_activity_feed?facility_sub_room_id=401', token)).status,
  ];
  expect(await statuses()).toEqual([200, 200]);
  const { data } = await ask('GET', '/elder_care/residents/get_relatives?resident_id=201', token);
  const { uuid } = (data.relatives as { uuid: string; user: { email: string } }[])[0]!;
  const change = (path: string, fields: Record<string, string>) =>
    ask('POST', `/elder_care/residents/relatives/${path}`, staff, { uuid, ...fields });
  await change('update_permissions', { name: 'control_tv', value: 'false' });
  await change('update_admin', { admin: 'false' });
  expect(await statuses()).toEqual([403, 403]);
  expect((await ask('GET', `/webrtc/session?box=501&kind=vantix&token=${token}`)).status).toBe(403);
  await change('update_permissions', { name: 'control_tv', value: 'true' });
  await change('update_admin', { admin: 'true' });

  const { chat_message_id } = await standin.control.say({ resident: 'Ann Lee', to: 'family@example.com' });
  const connect = (query: { token: string }) =>
    io(`${standin.url}/socket.io`, { transports: ['websocket'], query, forceNew: true });
  const [dashboard, relative] = [connect({ token: staff }), connect({ token })];
  try {
    const room = `VideoCall_local-${chat_message_id}`;
    expect(await relative.emitWithAck('room', room)).toEqual({ success: true });
    expect(await dashboard.emitWithAck('room', room)).toEqual({ success: false });

    await dashboard.emitWithAck('room', 'facility_1');
    const heard = new Promise((resolve) => dashboard.once('facility_1', resolve));
    const own = { resident_id: '201', name: 'Anna' };
    const strange = [{ selected_aptmt_resident_id: '202' }, { room_id: '302', number: '9' }, { chat_room_id: '999' }];
    for (const payload of [...strange.map((one) => ({ ...own, ...one })), own])
      await relative.emitWithAck('speak', {
        room: 'family_1_2',
        message: { data: { type: 'RESIDENT_UPDATED', payload } },
      });
    expect(await heard).toHaveProperty('data.payload', own);
  } finally {
    dashboard.close();
    relative.close();
  }
});

test('a TV box that goes offline is announced to staff and relatives, and stays so', async () => {
  const token = await signIn('family@example.com');
  const socket = io(`${standin.url}/socket.io`, { transports: ['websocket'], query: { token }, forceNew: true });
  try {
    await socket.emitWithAck('room', 'user_2');
    const heard = new Promise((resolve) => socket.once('user_2', resolve));
    await standin.control.box({ id: '501', online: false });
    expect(await heard).toMatchObject({
      data: { type: 'POWER_STATE_CHANGE_2', payload: { facility_id: '1', switch_id: '501', to_val: false } },
    });
    expect((await ask('GET', '/elder_care/rooms/get_switches_online_status?room_ids=301', token)).data).toEqual({
      301: { 501: false },
    });
  } finally {
    socket.close();
  }
});

test('a request can be done although its answer is lost, at any time of the service’s clock', async () => {
  const token = await signIn('family@example.com');
  await standin.control.clock({ to: '2026-03-08T01:59' });
  await standin.control.fail({ path: '/users/update_details', lost: true, times: 1 });
  await expect(ask('POST', '/users/update_details', token, { first_name: 'Emma' })).rejects.toThrow();
  expect((await standin.control.requests()).at(-1)).toEqual(expect.not.objectContaining({ status: expect.anything() }));
  expect((await ask('GET', '/elder_care/users/details', token)).data).toMatchObject({ name: 'Emma Lee' });
  expect((await standin.control.requests()).at(-1)).toMatchObject({ status: 200 });
  const { chat_message_id } = await standin.control.say({ resident: 'Ann Lee', to: 'family@example.com' });
  const path = `/elder_care/chat/get_messages?message_ids=${chat_message_id}`;
  const { messages } = (await ask('GET', path, token)).data as { messages: { created_at: number }[] };
  expect(messages[0]!.created_at).toBeCloseTo(Date.parse('2026-03-08T06:59:00Z') / 1000, -2);
  await standin.control.clock();
});

test('even when everything fails, an order ends it', async () => {
  await expect(standin.control.fail({} as never)).rejects.toMatchObject({ response: { status: 422 } });
  await standin.control.fail({ path: '*', status: 500 });
  expect((await ask('GET', '/')).status).toBe(500);
  await standin.control.clearFaults();
  expect((await ask('GET', '/elder_care/users/details')).status).toBe(401);
});

test('a sign-in outlives a restart, a sign-out too', async () => {
  const sessionsFile = join(mkdtempSync(join(tmpdir(), 'standin-')), 'sessions.json');
  const first = await startStandin({ sessionsFile });
  const register = async () => String((await ask('POST', '/clients/register', '', {}, first)).data.access_token);
  const [staying, leaving] = [await register(), await register()];
  for (const token of [staying, leaving]) {
    await ask(
      'POST',
      '/clients/signin/v2',
      token,
      { 'user[email]': 'staff@example.com', 'user[password]': 'velmora-2468' },
      first,
    );
  }
  await ask('POST', '/clients/signout', leaving, undefined, first);
  await first.close();

  const second = await startStandin({ sessionsFile });
  expect((await ask('GET', '/elder_care/users/details', staying, undefined, second)).data).toMatchObject({
    name: 'Dana Price',
  });
  expect((await ask('GET', '/elder_care/users/details', leaving, undefined, second)).status).toBe(401);
  await second.close();
});

/** Invites somebody to Ann Lee, and gives back their link to her. */
async function invite(token: string, email: string) {
  await ask('POST', '/elder_care/residents/add_relative', token, { email, resident_id: '201' });
  const { data } = await ask('GET', '/elder_care/residents/get_relatives?resident_id=201', token);
  const relatives = data.relatives as { uuid: string; user: { id: string; email: string } }[];
  return relatives.find(({ user }) => user.email === email)!;
}

test('who invited somebody can take that back until it is accepted, and nobody else’s invitation', async () => {
  const admin = await signIn('family@example.com');
  const others = await invite(admin, 'carl@example.com');
  await invite(admin, 'dan@example.com');
  const token = await signIn('dan@example.com');
  const withdraw = async ({ uuid }: { uuid: string }) =>
    (await ask('POST', '/elder_care/residents/relatives/remove_invite', token, { uuid })).status;
  expect(await withdraw(others)).toBe(403);
  expect(await withdraw(await invite(token, 'eve@example.com'))).toBe(200);
  const accepted = await invite(token, 'eve@example.com');
  await signIn('eve@example.com');
  expect(await withdraw(accepted)).toBe(403);
});

test('contacts can’t help themselves to rights, and once removed they say and hear nothing more', async () => {
  const admin = await signIn('family@example.com');
  const { uuid } = await invite(admin, 'rob@example.com');
  const token = await signIn('rob@example.com');

  const everyone = { label: 'Hi', subscriber_ids_2: 'Resident:201', send_to: 'ALL_ROOMS' };
  const wishes: [path: string, fields: Record<string, string>][] = [
    ['residents/relatives/update_permissions', { uuid, name: 'drop_in', value: 'true' }],
    ['residents/relatives/update_admin', { uuid, admin: 'true' }],
    ['residents/add_relative', { resident_id: '201', email: 'sue@example.com', admin: 'true' }],
    ['reminders/add', everyone],
    ['residents/save_favs', { fav_type: 'App', fav_ids: '1' }],
    ['rooms/velmora_tv_vision_setting', { facility_sub_room_id: '401', enable: 'true' }],
  ];
  for (const [path, fields] of wishes)
    expect([path, (await ask('POST', `/elder_care/${path}`, token, fields)).status]).toEqual([path, 403]);

  const { id } = (await ask('POST', '/elder_care/chat/init', token, { contact_ids: '201_resident' })).data;
  const send = (message_type: string) =>
    ask('POST', '/elder_care/chat/send_message', token, { chat_room_id: String(id), message_type });
  const call = (await send('video_call')).data.chat_message_id;
  const text = { type: 'NEW_CHAT_MESSAGE', payload: { chat_room_id: id, message_body: 'Hello' } };
  const socket = io(`${standin.url}/socket.io`, { transports: ['websocket'], query: { token }, forceNew: true });
  const attempts = async () => [
    ((await socket.emitWithAck('speak_chat', { room: '', message: { data: text } })) as { success: boolean }).success,
    ((await socket.emitWithAck('room', `VideoCall_local-${String(call)}`)) as { success: boolean }).success,
    (await send('text')).status === 200,
  ];
  try {
    expect(await attempts()).toEqual([true, true, true]);
    await ask('DELETE', '/elder_care/residents/remove_relative', admin, { uuid });
    expect(await attempts()).toEqual([false, false, false]);
    const open = (await standin.control.sockets()).find(({ user }) => user === 'rob@example.com');
    expect(open).toMatchObject({ rooms: [] });
  } finally {
    socket.close();
  }
});

test('who may neither make video calls nor steer the TV still reaches one in a passive mode, and reports a bad call', async () => {
  await standin.control.reset();
  const admin = await signIn('family@example.com');
  const { uuid, user } = await invite(admin, 'kim@example.com');
  const token = await signIn('kim@example.com');
  for (const name of ['allow_video_call', 'control_tv'])
    await ask('POST', '/elder_care/residents/relatives/update_permissions', admin, { uuid, name, value: 'false' });

  const chat_room_id = String(
    (await ask('POST', '/elder_care/chat/init', token, { contact_ids: '201_resident' })).data.id,
  );
  const call = async (emergency: boolean) => {
    const fields = { chat_room_id, message_type: 'video_call' };
    const msg_id = (await ask('POST', '/elder_care/chat/send_message', token, fields)).data.chat_message_id;
    const url = `${standin.url}/generate_token_and_notify?chat_message_id=${String(msg_id)}`;
    const [caller, callee] = [{ id: `User_${user.id}` }, { id: '201_resident' }];
    const request = { caller, recipients: [callee], payload: { msg_id, emergency } };
    const headers = { authorization: `Token token=${token}` };
    return (await axios.post(url, request, { headers, validateStatus: () => true })).status;
  };
  expect([await call(false), await call(true)]).toEqual([403, 403]);
  await standin.control.usageMode({ resident: 'Ann Lee', mode: 'PASSIVE' });
  expect([await call(false), await call(true)]).toEqual([403, 200]);

  const search = async (type: string) => {
    const payload = JSON.stringify({ command: 'search', data: { type } });
    return (await ask('POST', '/elder_care/control/commands', token, { payload, switch_id: '501' })).status;
  };
  expect([await search('Tune to 7'), await search('command: raisebug No sound')]).toEqual([403, 200]);
});

test('nothing strange that is said ends the service', async () => {
  const token = await signIn('family@example.com');
  const options = { transports: ['websocket'], query: { token }, auth: { box: '501' }, forceNew: true };
  const [phone, tv] = [io(`${standin.url}/socket.io`, options), io(`${standin.url}/tv`, options)];
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  try {
    for (const event of ['room', 'speak', 'speak_chat']) phone.emit(event, null, 'no function');
    const control = {
      room: 'vantix_501',
      message: { data: { type: 'control', payload: { command: 'phone_control' } } },
    };
    expect(await phone.emitWithAck('speak', control)).toEqual({ success: false });
    expect(await tv.emitWithAck('order', null)).toEqual({ success: false });
    const reminder = { label: 'Hi', subscriber_ids_2: 'Resident:201', start_date: 'soon', repeat_new: 'null' };
    expect((await ask('POST', '/elder_care/reminders/add', token, reminder)).status).toBe(422);
    expect((await ask('POST', '/elder_care/reminders/add', token, { ...reminder, repeat_new: '{' })).status).toBe(400);
  } finally {
    log.mockRestore();
    phone.close();
    tv.close();
  }
});

test('staying in touch counts what the resident was sent, and the calls of both sides that were answered', async () => {
  const token = await signIn('family@example.com');
  await standin.control.reset();
  const { chat_room_id } = await standin.control.say({ resident: 'Ann Lee', to: 'family@example.com', type: 'image' });
  const calls = [0, 60].map((started_at) =>
    standin.control.say({ resident: 'Ann Lee', to: 'family@example.com', type: 'video_call', fields: { started_at } }),
  );
  await Promise.all(calls);
  await ask('POST', '/elder_care/chat/send_message', token, { chat_room_id, message_body: 'Hello' });
  const { data } = await ask('GET', '/elder_care/chat/stats?resident_id=201', token);
  expect(Object.values(data)).toEqual([{ video_call_total: 1, text: 1, image: 0, video_total: 0 }]);
});

test('staff administer the community when their role may, but never its administrators', async () => {
  await standin.control.addStaff({ name: 'Sam Reed', email: 'sam@example.com' });
  const token = await signIn('sam@example.com');
  const statusOf = async (path: string, fields: Record<string, string>) =>
    (await ask('POST', `/elder_care/facilities/${path}`, token, { facility_id: '1', ...fields })).status;
  const invite = (access_levels: string) => statusOf('add_admin', { email: 'eve@example.com', access_levels });
  expect(await invite('staff')).toBe(403);
  await standin.control.permit({ permission: 'facility_settings' });
  expect([await invite('staff'), await invite('manager')]).toEqual([200, 403]);
  expect(await statusOf('remove_admin', { email: 'staff@example.com' })).toBe(403);
  expect(await statusOf('remove_admin', { email: 'eve@example.com' })).toBe(200);
});
