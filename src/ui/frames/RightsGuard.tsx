import { type ReactNode, useEffect, useRef } from 'react';

import { type RootState, useAppSelector } from '@/core/store/appStore';
import type { UserState } from '@/core/store/user';

import { MirunLoadingView } from '../widgets/MirunLoadingView';

interface Props {
  /** Undefined: can't be said yet. */
  right: (user: UserState, state: RootState) => boolean | undefined;
  /** Leads whoever may not see the content elsewhere. */
  refuse: () => void;
  children: ReactNode;
}

/** Draws its content, and so lets it load, only for who has the right; decides again when the user's rights change. */
export function RightsGuard({ right, refuse, children }: Props) {
  const allowed = useAppSelector((state) => right(state.user, state));
  const newest = useRef(refuse);
  useEffect(() => {
    newest.current = refuse;
  });
  useEffect(() => {
    if (allowed !== false) return undefined;
    // A navigator that a link has only just opened takes no action yet.
    const leaving = setTimeout(() => newest.current());
    return () => clearTimeout(leaving);
  }, [allowed]);
  return allowed ? children : <MirunLoadingView />;
}
