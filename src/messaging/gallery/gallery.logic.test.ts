import type { chatMessage } from '@/core/records/chat';

import {
  type Listing,
  notLoaded,
  PER_PAGE,
  withArrival,
  withNewest,
  without,
  withPage,
  withSelected,
} from './gallery.logic';

const photo = (id: string, fields: Partial<chatMessage> = {}) => ({ id, ...fields }) as chatMessage;
const page = (from: number, count: number) => Array.from({ length: count }, (_, index) => photo(`${from - index}`));
const shown = ({ items }: Listing) => items.map(({ id, selected }) => (selected ? `${id}*` : id)).join(' ');

test.each([
  [PER_PAGE, false],
  [PER_PAGE - 1, true],
  [0, true],
])('after a page of %d there is nothing more: %s', (count, complete) =>
  expect(withPage(notLoaded, page(500, count))).toMatchObject({ complete, page: 2 }),
);

test('pages, arrivals, ticks and deletions end in one list without doubles', () => {
  let listing = withArrival(notLoaded, photo('9'));
  listing = withPage(listing, [
    photo('9'),
    photo('8', { selected: true }),
    photo('7', { is_deleted: true }),
    photo('6'),
  ]);
  expect(shown(listing)).toBe('9* 8* 6');
  listing = withArrival(withSelected(listing, '8', false), photo('6'));
  expect(shown(listing)).toBe('6* 9* 8');
  expect(shown(without(listing, '9'))).toBe('6* 8');
});

test.each([
  ['some new and one deleted', 505, [498], 505, 2 * PER_PAGE + 4],
  ['more new ones than a page holds', 700, [], 700, PER_PAGE],
])('the first page, read again with %s, leaves no gap', (_, newestId, deleted, first, count) => {
  const before = withPage(withPage(notLoaded, page(500, PER_PAGE)), page(500 - PER_PAGE, PER_PAGE));
  const again = page(newestId, PER_PAGE + deleted.length).filter(({ id }) => !deleted.includes(Number(id)));
  const { items } = withNewest(before, again);
  expect([items[0]?.id, items.length]).toEqual([String(first), count]);
});
