import { Component, type ReactNode, Suspense } from 'react';

import { log } from '@/core/logging/log';
import { appUpdate } from '@/platform/appUpdate';
import { Screen } from '@/ui/frames/Screen';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { Notice } from './Notice';
import { ScreenFocus } from './ScreenFocus';

/** A screen whose code is late shows the loading view; one that breaks leaves the rest of the app alone. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Fallible>
    <Suspense fallback={<MirunLoadingView />}>{children}</Suspense>
  </Fallible>
);

class Fallible extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  componentDidCatch(error: unknown) {
    log.error('A screen failed', error);
  }
  render() {
    const tryAgain = appUpdate.reloadPage ?? (() => this.setState({ failed: false }));
    return this.state.failed ? (
      <ScreenFocus>
        <Screen dark goBack>
          <Notice text="This page can’t be shown right now." button="Try Again" onPress={tryAgain} />
        </Screen>
      </ScreenFocus>
    ) : (
      this.props.children
    );
  }
}
