import { useState } from 'react';

import { ask } from '@/core/dialogs/ask';
import type { popupAlert } from '@/core/records/dialogs';

/** Who touches the page within it aims at what they saw before. */
export const MOMENT = 500;

/**
 * Something new pushes the page down just as someone reaches for a button, and they touch another one. `moved` is to be
 * told, `touch` is for a view around the buttons. A button that acts at once does so when its press `isMeant`: after a
 * touch that came too soon, only if the question is answered with yes.
 */
export function usePressGuard() {
  const [guard] = useState(() => {
    let last = -Infinity;
    let mistaken = false;
    return {
      moved() {
        last = performance.now();
      },
      touch: {
        onStartShouldSetResponderCapture() {
          mistaken = performance.now() - last < MOMENT;
          return false;
        },
      },
      isMeant: async (question: popupAlert) =>
        !mistaken || Boolean(await ask({ version: 2, cancelTxt: 'Cancel', ...question })),
    };
  });
  return guard;
}

export type IsMeant = ReturnType<typeof usePressGuard>['isMeant'];
