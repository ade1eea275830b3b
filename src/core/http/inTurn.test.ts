import { inTurn } from './inTurn';
import { readPages } from './readPages';

test('what is asked for during a run follows once, with the newest value', async () => {
  const runs: number[] = [];
  const save = inTurn(async (value: number) => {
    runs.push(value);
    await Promise.resolve();
  });
  await Promise.all([1, 2, 3].map(save));
  await save(4);
  expect(runs).toEqual([1, 3, 4]);
});

test('a run that breaks doesn’t hold up the next', async () => {
  const save = inTurn(async (fails: boolean) => {
    if (fails) throw new Error('broken');
  });
  await expect(save(true)).rejects.toThrow('broken');
  await expect(save(false)).resolves.toBeUndefined();
});

const list = (length: number) => Array.from({ length }, (_, index) => index);
test.each([
  ['ends with an empty page', 4, 3, undefined, { items: list(4) }],
  ['ends with a short page', 5, 3, undefined, { items: list(5) }],
  ['keeps what came before a failure', 6, 2, 2, { items: list(2), failed: true }],
])('a list in pages of 2 %s', async (_, total, requests, failsAt, result) => {
  const ask = jest.fn(async ({ page, per_page }: { page: number; per_page: number }) =>
    page === failsAt
      ? ({ ok: false, reason: 'rejected', data: {} } as const)
      : ({ ok: true, data: { data: list(total).slice((page - 1) * per_page, page * per_page) } } as const),
  );
  expect(await readPages(2, ask)).toEqual(result);
  expect(ask).toHaveBeenCalledTimes(requests);
});

test('a list for which nobody waits any more asks for no further page', async () => {
  const ask = jest.fn(async () => ({ ok: true as const, data: { data: list(2) } }));
  expect(await readPages(2, ask, () => ask.mock.calls.length < 3)).toMatchObject({ dropped: true });
  expect(ask).toHaveBeenCalledTimes(3);
});
