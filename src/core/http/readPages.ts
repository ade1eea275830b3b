import { sentIn } from '@/core/records/leaveOut';

import type { ServerResponse } from './serverResponse';

export interface Pages<Item> {
  items: Item[];
  /** A page didn't come; `items` are those of the pages before it. */
  failed?: true;
  /** Nobody waits for the list any more, so the rest wasn't asked for. */
  dropped?: true;
}

/** All pages of a list: the first that isn't full is the last. */
export async function readPages<Item>(
  perPage: number,
  ask: (query: { page: number; per_page: number }) => Promise<ServerResponse<{ data: Item[] }>>,
  stillWanted: () => boolean = () => true,
): Promise<Pages<Item>> {
  const items: Item[] = [];
  for (let page = 1; ; page += 1) {
    const answer = await ask({ page, per_page: perPage });
    if (!stillWanted()) return { items, dropped: true };
    if (!answer.ok) return { items, failed: true };
    items.push(...answer.data.data);
    if (sentIn(answer.data.data) !== perPage) return { items };
  }
}

/** The whole list as one answer. */
export const asAnswer = <Item>({ items, failed, dropped }: Pages<Item>): ServerResponse<Item[]> =>
  failed || dropped ? { ok: false, reason: 'notSent', data: {} } : { ok: true, data: items };
