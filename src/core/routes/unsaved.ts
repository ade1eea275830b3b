import { createContext, use, useInsertionEffect } from 'react';

/** The name of the tab around a screen; empty where there is none. */
export const TabContext = createContext('');

/** The forms and texts in which something is unsaved. */
const unsaved = new Set<{ tab: string }>();

/** Says whether leaving would throw away something typed or chosen: then the tab bar asks first. */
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
