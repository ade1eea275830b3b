import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';

import { App } from './src/app/App';
import { Notification } from './src/core/push/notification';

Notification.setup();
registerRootComponent(App);
