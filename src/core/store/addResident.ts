import type { Group } from '@/core/records/community';
import type { Room } from '@/core/records/rooms';

import { declareSlice } from './declareSlice';

/** Groups and apartments chosen while a resident is added or changed. */
export const addResident = declareSlice({
  name: 'addResident',
  scope: 'community',
  initial: {
    /** Of a new resident; null: nothing was chosen, and the groups for new residents hold. */
    selectedGrps: null as Group[] | null,
    /** Of the open resident, as the server has them; null until loaded. */
    residentSelectedGrps: null as Group[] | null,
    /** Of a new resident; null: none. */
    selectedResidentAptmt: null as Room | null,
    /** Of a resident who is being edited; null: none, undefined: where they live. */
    selectedAptmt: undefined as Room | null | undefined,
  },
});

export const addResidentActions = addResident.actions;
