import { lazy, Suspense } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';
import { usePressKeys } from '@/platform/pressKeys';
import { useSteadyPress } from '@/platform/steadyPress';

import { Root } from './Root';

const wantsKit = () => globalThis.location?.pathname === '/kit';
/** The page of all widgets, in the browser under /kit. Only builds with extras have it. */
const KitApp = process.env.EXPO_PUBLIC_EXTRAS ? lazy(() => import('./kit/KitApp')) : undefined;

export function App() {
  usePressKeys();
  useSteadyPress();
  return (
    <Provider store={appStore}>
      <SafeAreaProvider>
        {KitApp && wantsKit() ? (
          <Suspense>
            <KitApp />
          </Suspense>
        ) : (
          <Root />
        )}
      </SafeAreaProvider>
    </Provider>
  );
}
