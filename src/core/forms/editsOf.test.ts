import type { Failure, ServerResponse } from '@/core/http/serverResponse';

import { editsOf } from './editsOf';

interface Person {
  name: string;
  phone: string;
}

const failure = (reason: Failure['reason'], status?: number): Failure => ({ ok: false, reason, status, data: {} });
const [lost, refused] = [failure('unanswered'), failure('rejected', 400)];

/** A server whose record others can change. The form shows it as it was opened. */
function opened() {
  const server = { record: { name: 'Ann', phone: '1' }, reads: true };
  const read = async (): Promise<ServerResponse<Person>> =>
    server.reads ? { ok: true, data: { ...server.record } } : failure('notSent');
  const edits = editsOf<Person>({ ...server.record }, read);
  const sent: Partial<Person>[] = [];
  /** Types a name and saves; `arrives` without an `answer` that says so. */
  const save = (name: string, answer: ServerResponse = { ok: true, data: {} }, arrives = answer.ok) =>
    edits.saveWhole({ name, phone: '1' }, async (_whole, changes) => {
      sent.push(changes);
      if (arrives) Object.assign(server.record, changes);
      return answer;
    });
  return { server, edits, sent, save };
}

test.each([
  ['was saved', undefined, true, [{ name: 'Anne' }, { name: 'Ann' }]],
  ['was saved without an answer', lost, true, [{ name: 'Anne' }, { name: 'Ann' }]],
  ['may still arrive', lost, false, [{ name: 'Anne' }, { name: 'Ann' }]],
  ['was refused', refused, false, [{ name: 'Anne' }, {}]],
])('of a change that %s, the first value is put back', async (_, answer, arrives, all) => {
  const { sent, save } = opened();
  expect((await save('Anne', answer, arrives)).ok).toBe(arrives);
  await save('Ann');
  expect(sent).toEqual(all);
});

test("a change whose answer got lost doesn't go out again over a colleague's newer one", async () => {
  const { server, sent, save } = opened();
  const saving = save('Anne', lost, true);
  server.reads = false;
  await saving;
  expect(await save('Anne')).toMatchObject({ ok: false, reason: 'notSent' });
  Object.assign(server, { record: { name: 'Annabel', phone: '2' }, reads: true });
  await save('Anne');
  expect(sent).toEqual([{ name: 'Anne' }, {}]);
});

test("a colleague's value isn't taken for a change that never arrived", async () => {
  const { server, sent, save } = opened();
  server.record.name = 'Annabel';
  expect((await save('Anne', lost, false)).ok).toBe(false);
  expect((await save('Anne')).ok).toBe(true);
  expect(sent).toEqual([{ name: 'Anne' }, { name: 'Anne' }]);
});

test('where all fields must go, those of others go as they are now', async () => {
  const { server, edits } = opened();
  server.record.phone = '2';
  const send = jest.fn(async (_whole: object) => ({ ok: true as const, data: {} }));
  await edits.saveWhole({ name: 'Anne', phone: '1' }, send);
  expect(send).toHaveBeenCalledWith({ name: 'Anne', phone: '2' }, { name: 'Anne' });
});

test('of a record that a colleague has deleted nothing is sent', async () => {
  const send = jest.fn();
  const edits = editsOf<Person>({ name: 'Ann' }, async () => failure('rejected', 404));
  expect(await edits.saveWhole({ name: 'Anne', phone: '1' }, send)).toMatchObject({ ok: false, status: 404 });
  expect(send).not.toHaveBeenCalled();
});
