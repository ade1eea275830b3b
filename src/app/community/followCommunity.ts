import { appStorage } from '@/core/storage/appStorage';
import { followStore } from '@/core/store/followStore';

import { initCommunity } from './initCommunity';

/** Loads a community as soon as there are a user and a selected community, and again after every switch. */
export function followCommunity() {
  followStore(
    ({ user }) => user.selectedCommunityId,
    (id) => {
      if (id) void appStorage.store('prevCommunity', id);
    },
  );
  followStore(
    ({ user }) => (user.profile ? user.selectedCommunityId : ''),
    (id) => {
      if (id) void initCommunity();
    },
  );
}
