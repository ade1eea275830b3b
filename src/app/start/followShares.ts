import { dispatch } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { shareActions } from '@/core/store/share';
import { shareIntake } from '@/platform/shareIntake';

export function followShares() {
  shareIntake.listen((items) => dispatch(shareActions.setSharedData(items)));
  // The phone's share sheet must not go on for a user who has left.
  followStore(
    ({ user }) => user.profile === null,
    (signedOut) => {
      if (signedOut) shareIntake.clearPreference('appData');
    },
  );
}
