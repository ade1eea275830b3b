import { useEffect, useRef } from 'react';

import type { UseScreenFocus } from './screenFocus.types';

/** A part that stands above the page's own heading doesn't name the page. */
const headingOf = (box: HTMLElement) =>
  box.querySelector<HTMLElement>('[data-names="page"]:not(:empty)') ??
  box.querySelector<HTMLElement>('h1') ??
  box.querySelector<HTMLElement>('h2, h3, [role="heading"]');

let focusTop = () => {};
/** Puts the focus into the screen on top, unless it is there. */
export const focusScreen = () => focusTop();

export const useScreenFocus: UseScreenFocus = (screen, inView, appTitle) => {
  const last = useRef<HTMLElement>(null);
  useEffect(() => {
    const box = screen.current as unknown as HTMLElement | null;
    if (!box || !inView) return undefined;
    const heading = () => headingOf(box);
    const focus = () => {
      const isInside = () => box.contains(document.activeElement);
      if (!isInside()) last.current?.focus({ preventScroll: true });
      const target = heading();
      if (isInside() || !target) return;
      target.tabIndex = -1;
      // Nothing can be done with it: the ring is for what can be pressed.
      target.style.outline = 'none';
      target.style.boxShadow = 'none';
      target.focus({ preventScroll: true });
    };
    let named: HTMLElement | null = null;
    const follow = () => {
      const title = heading();
      const name = title?.textContent;
      const pageTitle = name ? `${name} – ${appTitle}` : appTitle;
      if (document.title !== pageTitle) document.title = pageTitle;
      // Many headings come only with their data, or come anew with it.
      if (!name || named?.isConnected) return;
      named = title;
      focus();
    };
    const remember = ({ target }: FocusEvent) => {
      last.current = target as HTMLElement;
    };
    const changes = new MutationObserver(follow);
    changes.observe(box, { childList: true, characterData: true, subtree: true });
    box.addEventListener('focusin', remember);
    focusTop = focus;
    follow();
    return () => {
      changes.disconnect();
      box.removeEventListener('focusin', remember);
    };
  }, [screen, inView, appTitle]);
};
