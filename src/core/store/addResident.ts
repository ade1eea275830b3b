import type { Group } from '@/core/records/community';
import type { Room } from '@/core/records/rooms';

import { declareSlice } from './declareSlice';

/** Groups and apartments chosen while a resident is added or changed. */
export const addResident = declareSlice({
  name: 'addResident',
  scope: 'community',
  initial: {
    selectedGrps: [] as Group[],
    residentSelectedGrps: [] as Group[],
    selectedResidentAptmt: null as Room | null,
    selectedAptmt: null as Room | null,
    residentAptmt: null as Room | null,
  },
});

export const addResidentActions = addResident.actions;
