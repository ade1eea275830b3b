import type { SharedItem } from '@/platform/shareIntake.types';

import { declareSlice } from './declareSlice';

/** What another app has handed over, until the share sheet has sent or closed it. It may come before a sign-in. */
export const share = declareSlice({ name: 'share', scope: 'user', initial: { sharedData: [] as SharedItem[] } });

export const shareActions = share.actions;
