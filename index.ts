import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';

import { App } from './src/app/App';
import { loadSignedIn } from './src/app/loadSignedIn';
import { followVisibility } from './src/app/start/startApp';
import { Notification } from './src/core/push/notification';

followVisibility();
Notification.setup(loadSignedIn);
if (process.env.EXPO_PUBLIC_EXTRAS)
  void import('./src/app/notifications/playedPushes').then(({ playPushes }) => playPushes());
registerRootComponent(App);
