import { createContext } from 'react';

/** What is searched for on the screen, and how its search box tells it. */
export const SearchContext = createContext<readonly [string, (text: string) => void]>(['', () => {}]);
