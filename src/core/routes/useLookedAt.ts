import { useAppSelector } from '@/core/store/appStore';
import { isLookedAt } from '@/core/store/lookedAt';

import { useInView } from './useInView';

/** Whether somebody sees the screen around: it is on top, and the app in front. */
export function useLookedAt() {
  const inView = useInView();
  return useAppSelector(isLookedAt) && inView;
}
