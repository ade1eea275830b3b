import { appStorage } from '@/core/storage/appStorage';
import { watchStore } from '@/core/store/watchStore';

import { initCommunity } from './initCommunity';

/** Loads a community as soon as there are a user and a selected community, and again after every switch. */
export function followCommunity() {
  watchStore(({ user }) => user.selectedCommunityId, (id) => {
    if (id) void appStorage.store('prevCommunity', id);
  });
  watchStore(({ user }) => (user.profile ? user.selectedCommunityId : ''), (id) => {
    if (id) void initCommunity();
  });
}
