import { isUserAnAdmin } from '@/core/access/roles';
import { getResidents, loadBoxes } from '@/core/community/loadCommunity';
import { loadPackage } from '@/core/community/loadPackage';
import { getState } from '@/core/store/access';
import { boxesOutcome, residentsOutcome, roomsOutcome, wellnessOutcome } from '@/core/store/outcomes';
import { useStoreLoad } from '@/core/store/useStoreLoad';

import { fetchResRooms, loadWellnessChecks } from './loadDashboard';

// How far the loads have come that fill the store for the dashboards and the resident's home.

const loadResidents = () => {
  const { profile, selectedCommunityId } = getState().user;
  return isUserAnAdmin(profile?.role) ? fetchResRooms() : getResidents(selectedCommunityId);
};

const loadWellness = async () => {
  if (getState().status.packageStatus === 'error') await loadPackage();
  await loadWellnessChecks();
};

export const useResidentsLoad = () => useStoreLoad(loadResidents, residentsOutcome);
/** Only staff load apartments and community spaces as a list. */
export const useRoomsLoad = () => useStoreLoad(fetchResRooms, roomsOutcome);
export const useWellnessLoad = () => useStoreLoad(loadWellness, wellnessOutcome);
export const useBoxesLoad = () => useStoreLoad(loadBoxes, boxesOutcome);
