import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { outside } from '@/platform/outside';
import { devicePermissions } from '@/platform/permissions';

const requestCamera = () => devicePermissions.request('camera');
const requestNotifications = async () =>
  (await devicePermissions.request('notifications')) === 'granted' ? 'granted' : 'denied';

export const permissions = {
  /** Asks the user while the choice is open, as does `requestCameraPermission`. */
  checkCameraPermission: requestCamera,
  requestCameraPermission: requestCamera,
  /** Never asks: a call may start before anyone was asked, the phone does it when the microphone is first used. */
  async checkMicPermission() {
    const status = await devicePermissions.status('microphone');
    return status === 'denied' ? 'granted' : status;
  },
  /** For the sound of calls; they go on without. */
  requestHeadsets: () => devicePermissions.requestHeadsets(),
  /** Asks the user while the choice is open. */
  checkNotificationPermission: requestNotifications,
  requestNotificationPermission: requestNotifications,
  /** Never asks. */
  checkNotificationPermissionV2: () => devicePermissions.status('notifications'),
  async openNotificationSettings() {
    if (!(await outside.openNotificationSettings())) this.openAppSettings();
  },
  openAppSettings() {
    if (devicePermissions.openSettings()) return;
    dispatch(
      userActions.openPopupAlert({
        heading: 'Browser Settings',
        body: ['Your browser keeps the permissions of this site. Open them beside its address.'],
        submitTxt: 'OK',
      }),
    );
  },
};

export const getNotificationPerm = async () => (await permissions.checkNotificationPermission()) === 'granted';
