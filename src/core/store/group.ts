import type { Group } from '@/core/records/community';

import { declareSlice } from './declareSlice';

/** Null until loaded; a failed load leaves an empty list. */
export const group = declareSlice({ name: 'group', scope: 'community', initial: { groups: null as Group[] | null } });

export const groupActions = group.actions;
