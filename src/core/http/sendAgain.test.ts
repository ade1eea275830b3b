/*
 * Runs `sendAgain` and `createOnce` through lost, refused and late answers, and checks what the
 * caller is told as well as how often something went out. The answers are scripted, so no server
 * takes part, while the signed-in user comes from the real `appStore`. The first three tests cover
 * changes and removals that may be repeated under conditions. The last two cover creations, where
 * the list has to show whether a lost answer hid a success.
 */
import type { Id } from '@/core/records/common';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { createOnce } from './createOnce';
import { sendAgain } from './sendAgain';
import type { Failure, ServerResponse } from './serverResponse';

const ok = { ok: true, data: {} } as const;
/**
 * The failure that `isUncertain` lets through, so it is what opens the way to a second sending.
 */
const lost: Failure = { ok: false, reason: 'unanswered', data: {} };
const status = (code: number): Failure => ({ ok: false, reason: 'rejected', status: code, data: {} });
/**
 * It has no status, so as a second answer it counts as status 0, which says nothing about the
 * first.
 */
const offline: Failure = { ok: false, reason: 'notSent', data: {} };
const signIn = (id: string) => appStore.dispatch(userActions.setProfile({ id } as never));
/**
 * Gives the answers in order, then `ok`. The rest parameter makes a new array, so `shift` doesn't
 * empty the one in the table.
 */
const answering = (...answers: ServerResponse[]) => jest.fn(async () => answers.shift() ?? ok);

// The store is shared by all tests, and one row below signs in '2', so the id is set back each
// time.
beforeEach(() => void signIn('1'));

const gone = 404;
// The columns are the name, the answers in order, the expected result and the number of sendings.
// After `lost`, a 422 keeps its status but becomes 'unanswered', because the first sending may
// have worked. A 403 gives back `lost` itself, as the first may have ended the right to ask.
test.each<[string, ServerResponse[], ServerResponse, number]>([
  ['goes out once more when its answer was lost', [lost, ok], ok, 2],
  ['that was refused is not repeated', [status(422)], status(422), 1],
  ['that never left is not repeated', [offline], offline, 1],
  [
    'that is refused the second time may have been made',
    [lost, status(422)],
    { ...status(422), reason: 'unanswered' },
    2,
  ],
  ['may have been made when nobody hears of the second', [lost, lost], lost, 2],
  ['may have been made when the second can’t leave', [lost, offline], lost, 2],
  ['may itself have taken the right to repeat it', [lost, status(403)], lost, 2],
])('a change %s', async (_, answers, result, times) => {
  const send = answering(...answers);
  expect(await sendAgain({ about: ['reminder', '1'], send })).toEqual(result);
  expect(send).toHaveBeenCalledTimes(times);
});

test('what is removed is gone when only the second finds nothing', async () => {
  const removal = (...answers: ServerResponse[]) =>
    sendAgain({ about: ['reminder', '1'], send: answering(...answers), gone });
  // After a lost answer, a 404 means that the first removal worked, so it turns into a success. A
  // 404 on the first try is a plain refusal and comes back unchanged.
  expect(await removal(lost, status(gone))).toEqual(ok);
  expect(await removal(status(gone))).toEqual(status(gone));
});

/**
 * Reads the clock only when it is called, during the first sending, and then stops it `ms` later.
 * 6000 is past the 5,000 for shared values but within the 60,000 for `alone`; 61,000 is past both.
 */
const wait = (ms: number) => () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);
test.each<[string, () => unknown, { alone: boolean; times: number }]>([
  [
    'when a newer change of the same has gone out',
    () => sendAgain({ about: ['reminder', 1], send: answering(ok) }),
    { alone: true, times: 1 },
  ],
  ['when somebody else has signed in', () => signIn('2'), { alone: true, times: 1 }],
  ['after 6 s, when a colleague may have set it anew', wait(6000), { alone: false, times: 1 }],
  ['after 6 s, when nobody else can set it', wait(6000), { alone: true, times: 2 }],
  ['when the phone has slept', wait(61_000), { alone: true, times: 1 }],
])('whether a change goes out again: %s', async (_, happens, { alone, times }) => {
  const send = jest.fn(async () => {
    // Happens while the first sending is still under way, after `sendAgain` has noted its start,
    // user and subject. The nested change names its id as the number 1, which joins to the same
    // subject 'reminder 1' and so replaces the outer one.
    if (send.mock.calls.length === 1) await happens();
    return lost;
  });
  expect(await sendAgain({ about: ['reminder', '1'], send, alone })).toEqual(lost);
  expect(send).toHaveBeenCalledTimes(times);
  // Gives the real clock back to the rows and tests that follow.
  jest.restoreAllMocks();
});

test('what is created is told from a colleague’s, and isn’t created again by the next try', async () => {
  const rows = [{ id: '1', name: 'Tea' }];
  // Hands out a copy, so that a list taken before the creation doesn't grow when `rows` does.
  const list = jest.fn(async () => ({ ok: true as const, data: [...rows] }));
  const add = (name: string, arrives = true) =>
    createOnce<{ id: Id; name: string }>({
      key: 'form',
      list,
      isSent: (row) => row.name === name,
      async create() {
        // Another row that arrives at the same time: it is new, but `isSent` turns it down by its
        // name.
        rows.push({ id: String(rows.length + 1), name: 'Coffee' });
        if (arrives) rows.push({ id: String(rows.length + 1), name });
        return lost;
      },
    });
  // Nothing arrived, and the Tea with id '1' was there before, so it must not pass for the new
  // one.
  expect(await add('Tea', false)).toEqual(lost);
  rows.push({ id: '9', name: 'Tea' });
  // Row '9' turned up between the tries and is taken as the result of the first. No second Coffee
  // in the names at that point shows that `create` didn't run again.
  expect(await add('Tea')).toEqual({ ok: true, data: { id: '9', name: 'Tea' } });
  // With three rows there, Coffee gets '4' and Milk '5', so a creation did run this time.
  expect(await add('Milk')).toEqual({ ok: true, data: { id: '5', name: 'Milk' } });
  expect(rows.map(({ name }) => name)).toEqual(['Tea', 'Coffee', 'Tea', 'Coffee', 'Milk']);
});

test('what is created in bad times, when the list can’t be had either, isn’t created twice', async () => {
  const rows: { id: Id }[] = [];
  const list = jest.fn(async (): Promise<ServerResponse<{ id: Id }[]>> => ({ ok: true, data: [...rows] }));
  // Only the first two listings fail; later ones show `rows` as they are.
  list.mockResolvedValueOnce(status(500)).mockResolvedValueOnce(status(500));
  const create = async () => {
    rows.push({ id: String(rows.length + 1) });
    return lost;
  };
  const add = () => createOnce<{ id: Id }>({ key: 'bad times', list, create, isSent: () => true });
  // The elements are evaluated from left to right, so the length is read after both tries: 1 means
  // that `create` ran once.
  expect([await add(), await add(), rows.length]).toEqual([lost, { ok: true, data: { id: '1' } }, 1]);
});
