import { createContext, useContext } from 'react';

/** What is searched for on the screen, and how its search box tells it. */
export const SearchContext = createContext<readonly [string, (text: string) => void]>(['', () => {}]);

/**
 * The key of a list: each search begins at its top. Where the search box scrolls with the rows, the top is in sight, and a new
 * list would take the focus away.
 */
export function useSearchKey(header: unknown) {
  const [search] = useContext(SearchContext);
  return header ? undefined : search;
}
