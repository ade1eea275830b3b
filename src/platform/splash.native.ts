import * as SplashScreen from 'expo-splash-screen';

import type { Splash } from './splash.types';

void SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const splash: Splash = { hide: () => SplashScreen.hide() };
