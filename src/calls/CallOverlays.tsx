import { useEffect, useState } from 'react';

import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import { tellError } from '@/core/dialogs/tell';
import { OfCall, Overlay } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { screenshareHandlers } from './incoming/screenshare';
import { late } from './late';
import { callDesk, useCallDesk } from './shared/callDesk';

const loadCallMaker = () => import('./outgoing/VideoCallMaker');
const loadIncoming = () => import('./incoming/IncomingCallDialog');
const VideoCallMaker = late(loadCallMaker, {
  waiting: () => (
    <Overlay>
      <MirunLoadingView />
    </Overlay>
  ),
  onMissing({ wish }) {
    callDesk.leave(wish.id);
    tellError('The call could not be started. Please check your internet connection and try again.');
  },
});
const IncomingCallDialog = late(loadIncoming);
const ScreenshareIncomingDialog = late(() => import('./incoming/ScreenshareIncomingDialog'));
const SessionLimitDialog = late(async () => ({
  default: (await import('./shared/SessionLimitDialog')).SessionLimitDialog,
}));

/** After the first screen has what it needs. */
const PRELOAD_AFTER = 5000;

/** What calls lay over the app, each loaded when it is first needed. */
export function CallOverlays() {
  const desk = useCallDesk();
  const [limit, setLimit] = useState<BusMap['showSessionLimit']>();
  const [screenshare, setScreenshare] = useState('');
  useBus({ showSessionLimit: setLimit, ...screenshareHandlers(setScreenshare) });
  // A call must not wait for its dialogs where the connection is bad by then.
  useEffect(() => {
    const timer = setTimeout(() => void Promise.allSettled([loadCallMaker(), loadIncoming()]), PRELOAD_AFTER);
    return () => clearTimeout(timer);
  }, []);
  const wish = desk.phase === 'preparing' || desk.phase === 'starting' ? desk.call : undefined;
  const ringing = desk.phase === 'ringing' && desk.call.shown ? desk.call : undefined;
  return (
    <>
      <OfCall value>{wish ? <VideoCallMaker key={wish.id} wish={wish} /> : null}</OfCall>
      {ringing ? <IncomingCallDialog key={ringing.id} call={ringing} /> : null}
      {screenshare ? <ScreenshareIncomingDialog uuid={screenshare} onClose={() => setScreenshare('')} /> : null}
      {limit ? (
        <SessionLimitDialog
          isVisible
          session1Type="video_call"
          session2Type={limit.session2 ?? ''}
          disconnected={limit.disconnected ?? false}
          residentName={limit.residentName ?? ''}
          relativeName={limit.relativeName ?? ''}
          acceptHandler={() => {}}
          handleClose={() => setLimit(undefined)}
        />
      ) : null}
    </>
  );
}
