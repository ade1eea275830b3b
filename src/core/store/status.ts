import { declareSlice } from './declareSlice';

/** Empty while a load has not ended. */
export type LoadStatus = '' | 'success' | 'error';

const initial = {
  residentsStatus: '' as LoadStatus,
  roomsStatus: '' as LoadStatus,
  groupsStatus: '' as LoadStatus,
  switchInstallStatus: '' as LoadStatus,
  roomSwitchesStatus: '' as LoadStatus,
  switchesStateStatus: '' as LoadStatus,
};

export const status = declareSlice({ name: 'status', scope: 'community', initial });

export const statusActions = status.actions;
