import { appStorage } from '@/core/storage/appStorage';
import { followStore } from '@/core/store/followStore';
import { searchesResidentsSelector } from '@/core/store/user';

import { initCommunity } from './initCommunity';

/** Loads a community as soon as there are a user and a selected community, and again after every switch. */
export function followCommunity() {
  followStore(
    ({ user }) => user.selectedCommunityId,
    (id) => {
      if (id) void appStorage.store('prevCommunity', id);
    },
  );
  // The next start has to know it before the configuration has come.
  followStore(
    (state) => (state.user.appConfig && state.user.selectedCommunityId ? searchesResidentsSelector(state) : undefined),
    (searches) => {
      if (searches !== undefined) void appStorage.store('searchesResidents', searches);
    },
  );
  followStore(
    ({ user }) => (user.profile ? user.selectedCommunityId : ''),
    (id) => {
      if (id) void initCommunity();
    },
  );
}
