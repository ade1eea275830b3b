import { declareSlice } from './declareSlice';

/** Empty while a load has not ended. */
export type LoadStatus = '' | 'success' | 'error';

const initial = {
  residentsStatus: '' as LoadStatus,
  roomsStatus: '' as LoadStatus,
  groupsStatus: '' as LoadStatus,
  roomSwitchesStatus: '' as LoadStatus,
  switchesStateStatus: '' as LoadStatus,
  switchesOnlineStatus: '' as LoadStatus,
  wellnessStatus: '' as LoadStatus,
  requestsStatus: '' as LoadStatus,
  packageStatus: '' as LoadStatus,
  /** The check for a TV box in set-up runs once a sign-in; the signed-in screens wait for it. */
  switchInstallStatus: '' as LoadStatus,
};

export const status = declareSlice({
  name: 'status',
  scope: 'user',
  initial,
  resetWith: {
    residentsStatus: 'community',
    roomsStatus: 'community',
    groupsStatus: 'community',
    roomSwitchesStatus: 'community',
    switchesStateStatus: 'community',
    switchesOnlineStatus: 'community',
    wellnessStatus: 'community',
    requestsStatus: 'community',
    packageStatus: 'community',
  },
});

export const statusActions = status.actions;
