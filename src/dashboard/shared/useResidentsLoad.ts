import { isUserAnAdmin } from '@/core/access/roles';
import { getResidents } from '@/core/community/loadCommunity';
import { getState } from '@/core/store/access';
import { useStoreLoad } from '@/core/store/useStoreLoad';

import { fetchResRooms } from './loadDashboard';

const load = () => {
  const { profile, selectedCommunityId } = getState().user;
  return isUserAnAdmin(profile?.role) ? fetchResRooms() : getResidents(selectedCommunityId);
};

/** How far the load of the residents that this user sees has come. */
export const useResidentsLoad = () =>
  useStoreLoad({ load, status: 'residentsStatus', has: ({ resident }) => resident.residents.length > 0 });

/** The same for the apartments and community spaces, which only staff load as a list. */
export const useRoomsLoad = () =>
  useStoreLoad({ load: fetchResRooms, status: 'roomsStatus', has: ({ room }) => room.apmts.length > 0 });
