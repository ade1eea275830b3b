import { createContext, use, useInsertionEffect } from 'react';

/** The name of the tab around a screen. Beside the tabs there is none. */
export const TabContext = createContext('');

/** One for each form or text in which something is unsaved. */
const unsaved = new Set<{ tab: string }>();

/** Tells whether something was typed or chosen here that leaving would throw away: the tab bar then keeps the screens. */
export function useUnsaved(changed: boolean) {
  const tab = use(TabContext);
  // Unlike other effects this one lasts while the screen rests.
  useInsertionEffect(() => {
    if (!changed) return undefined;
    const form = { tab };
    unsaved.add(form);
    return () => void unsaved.delete(form);
  }, [changed, tab]);
}

export const holdsUnsaved = (tab: string) => [...unsaved].some((form) => form.tab === tab);
