import { rememberUser } from '@/core/community/asker';
import { followStore } from '@/core/store/followStore';

/** Work for the user of now: `leave` ends it when they sign out. Gives back how to stop watching. */
export function untilSignOut(leave: () => void) {
  const isSame = rememberUser();
  return followStore(
    ({ user }) => isSame() && !user.signingOut,
    (stays) => stays || leave(),
  );
}
