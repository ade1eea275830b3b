import { lazy, Suspense } from 'react';

import { useCallDesk } from './shared/callDesk';

const VideoCallMaker = lazy(() => import('./outgoing/VideoCallMaker'));

/** What a call lays over the app, each loaded when it is first needed. */
export function CallOverlays() {
  const desk = useCallDesk();
  const wish = desk.phase === 'preparing' || desk.phase === 'starting' ? desk.call : undefined;
  return (
    <Suspense>
      {wish ? <VideoCallMaker key={wish.id} wish={wish} /> : null}
    </Suspense>
  );
}
