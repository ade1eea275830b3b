import { useEffect, useState } from 'react';

import { useAppSelector } from '@/core/store/appStore';
import { useAppFonts } from '@/platform/appFonts';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { AppContent } from './AppContent';
import { ErrorScreen } from './start/ErrorScreen';
import { startApp } from './start/startApp';
import { useLayoutSize } from './start/useLayoutSize';

/** Nothing of the app shows before the start-up has ended; a start-up that failed shows why. */
export function Root() {
  const fontsLoaded = useAppFonts();
  const [started, setStarted] = useState(false);
  const failed = useAppSelector(({ user }) => Boolean(user.appError) && !user.accountDeleted);
  useLayoutSize();
  useEffect(() => {
    void startApp().then(() => setStarted(true));
  }, []);

  if (!started || !fontsLoaded) return <MirunLoadingView />;
  return failed ? <ErrorScreen /> : <AppContent />;
}
