import { Linking, Platform } from 'react-native';

import type { Outside } from './outside.types';
import { isOpenable } from './openable';

const ignored = () => {};
const openAppSettings = () => void Linking.openSettings().catch(ignored);

export const outside: Outside = {
  async openUrl(url) {
    if (!isOpenable(url)) return false;
    return Linking.openURL(url).then(
      () => true,
      () => false,
    );
  },
  openAppSettings,
  openNotificationSettings() {
    if (Platform.OS === 'android') void Linking.sendIntent('android.settings.ALL_APPS_NOTIFICATION_SETTINGS').catch(openAppSettings);
    else openAppSettings();
  },
};
