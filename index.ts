import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';

import { App } from './src/app/App';
import { loadSignedIn } from './src/app/loadSignedIn';
import { Notification } from './src/core/push/notification';

Notification.setup(loadSignedIn);
if (process.env.EXPO_PUBLIC_EXTRAS)
  void import('./src/app/notifications/playedPushes').then(({ playPushes }) => playPushes());
registerRootComponent(App);
