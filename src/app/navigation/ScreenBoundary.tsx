import { useNavigation } from '@react-navigation/native';
import { Component, type ReactNode, Suspense, useEffect, useState } from 'react';

import { tellError } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { appUpdate } from '@/platform/appUpdate';
import { network } from '@/platform/network';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { Notice } from './Notice';
import { ScreenFocus } from './ScreenFocus';

const LONG = 2000;
const MISSING = 'This page can’t be shown right now.';

/** Without a connection, the code of a page is awaited for half a minute: there must be a way back. */
function Awaited() {
  const navigation = useNavigation();
  const [long, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), LONG);
    return () => clearTimeout(timer);
  }, []);
  if (!long || !navigation.canGoBack()) return <MirunLoadingView />;
  return (
    <Screen dark goBack>
      <LoadState load={{ loading: true, failed: false, reload: () => {} }} failed={MISSING} />
    </Screen>
  );
}

/** A screen whose code is late shows the loading view; one that breaks leaves the rest of the app alone. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Fallible>
    <Suspense fallback={<Awaited />}>{children}</Suspense>
  </Fallible>
);

class Fallible extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  componentDidCatch(error: unknown) {
    log.error('A screen failed', error);
  }
  tryAgain = () => {
    const { reloadPage } = appUpdate;
    if (!reloadPage) this.setState({ failed: false });
    // The browser would put its own error page in place of the app.
    else if (network.isOffline()) tellError('Please check your internet connection and try again.');
    else reloadPage();
  };
  render() {
    return this.state.failed ? (
      <ScreenFocus>
        <Screen dark goBack>
          <Notice text={MISSING} button="Try Again" onPress={this.tryAgain} />
        </Screen>
      </ScreenFocus>
    ) : (
      this.props.children
    );
  }
}
