import type { Failure, ServerResponse } from '@/core/http/serverResponse';

import { editsOf } from './editsOf';

const ok = { ok: true, data: {} } as const;
const failure = (reason: Failure['reason']): Failure => ({ ok: false, reason, data: {} });

test.each<[string, ServerResponse, object]>([
  ['was saved', ok, { name: 'Ann' }],
  ['may have been saved', failure('unanswered'), { name: 'Ann' }],
  ['was refused', failure('rejected'), {}],
])('of a change that %s, the first value is put back', async (_, answer, sent) => {
  const edits = editsOf({ name: 'Ann', phone: '1' });
  const send = jest.fn(async () => answer);
  await edits.save({ name: 'Anne', phone: '1' }, send);
  expect(send).toHaveBeenLastCalledWith({ name: 'Anne' });
  await edits.save({ name: 'Ann', phone: '1' }, send);
  expect(send).toHaveBeenLastCalledWith(sent);
});

test('an entry that may have been added to a list is taken away again', async () => {
  const edits = editsOf<Record<string, true>>({ a: true });
  await edits.save({ a: true, b: true }, async () => failure('unanswered'));
  expect(edits.changesIn({ a: true })).toEqual({ b: undefined });
  await edits.save({ a: true }, async () => ok);
  expect(edits.isChanged({ a: true })).toBe(false);
});
