import type { RootState } from './appStore';
import { whenStore } from './followStore';

/** Whether the app is in front of somebody. */
export const isLookedAt = ({ user }: RootState) => user.appVisibilityState === 'active';

export const whenLookedAt = () => whenStore(isLookedAt);
