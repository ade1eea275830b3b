import { permissions } from '@/core/access/permissions';
import { dispatch } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { userActions } from '@/core/store/user';

async function readPermission() {
  const status = await permissions.checkNotificationPermissionV2();
  dispatch(userActions.setPushNotificationEnabled(status === 'granted'));
}

/** Warnings that this phone shows no notifications lead to its settings: who comes back has perhaps turned them on. */
export const followPushPermission = () =>
  followStore(
    ({ user }) => Boolean(user.profile) && user.appVisibilityState === 'active',
    (isHere) => isHere && void readPermission(),
  );
