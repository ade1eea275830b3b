import { Linking, Platform } from 'react-native';

import { isOpenable } from './openable';
import type { Outside } from './outside.types';

const worked = (opening: Promise<unknown>) =>
  opening.then(
    () => true,
    () => false,
  );

export const outside: Outside = {
  openUrl: async (url) => isOpenable(url) && worked(Linking.openURL(url)),
  async openNotificationSettings() {
    if (
      Platform.OS === 'android' &&
      (await worked(Linking.sendIntent('android.settings.ALL_APPS_NOTIFICATION_SETTINGS')))
    )
      return true;
    return worked(Linking.openSettings());
  },
};
