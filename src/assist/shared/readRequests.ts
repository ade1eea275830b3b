import { assistRequestApi, type RequestQuery } from '@/core/api/assistRequestApi';
import { type Pages, readPages } from '@/core/http/readPages';
import type { AssistRequest } from '@/core/records/assist';

export const LOAD_FAILURE = 'Error loading assist requests.';

export type ListQuery = Omit<RequestQuery, 'page' | 'per_page'>;

/** All pages of a list of requests. One that moved to a later page while they were read stands there once. */
export async function readRequests(
  query: ListQuery,
  perPage: number,
  stillWanted: () => boolean,
): Promise<Pages<AssistRequest>> {
  const ask = (page: { page: number; per_page: number }) => assistRequestApi.getAssistRequests({ ...query, ...page });
  const pages = await readPages(perPage, ask, stillWanted);
  return { ...pages, items: [...new Map(pages.items.map((request) => [request.id, request])).values()] };
}
