import { useCallback } from 'react';

import type { PopupLink } from '@/core/records/dialogs';
import { useAppDispatch } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

/** Opens the explanation behind an info button: one text, or lines with a link under some of them. */
export function useShowInfo() {
  const dispatch = useAppDispatch();
  const showInfo = useCallback(
    (text: string, lines: string[] = [], links: (PopupLink | null | undefined)[] = []) => {
      dispatch(userActions.openPopupAlert({ body: text ? [text] : lines, links }));
    },
    [dispatch],
  );
  return { showInfo };
}
