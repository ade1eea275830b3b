import { useEffect, useState } from 'react';

import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import { tellError } from '@/core/dialogs/tell';
import type { Id } from '@/core/records/common';
import { navigationRef } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { OfCall } from '@/ui/overlays/Overlay';

import { screenshareHandlers } from './incoming/screenshare';
import { late } from './late';
import { Preparing } from './outgoing/Preparing';
import { callDesk, useCallDesk } from './shared/callDesk';

const loadCallMaker = () => import('./outgoing/VideoCallMaker');
const loadIncoming = () => import('./incoming/IncomingCallDialog');
const loadLimit = async () => ({ default: (await import('./shared/SessionLimitDialog')).SessionLimitDialog });
const VideoCallMaker = late(loadCallMaker, {
  waiting: Preparing,
  onMissing({ wish }) {
    callDesk.leave(wish.id);
    tellError('The call could not be started. Please check your internet connection and try again.');
  },
});
const IncomingCallDialog = late(loadIncoming);
const ScreenshareIncomingDialog = late(() => import('./incoming/ScreenshareIncomingDialog'));
const SessionLimitDialog = late(loadLimit);

const loadDialogs = () => Promise.allSettled([loadCallMaker(), loadIncoming()]);
/** What a call may need from its beginning to its end. */
const loadScreens = () => Promise.allSettled([import('./calls.screens'), import('./calling/InCall'), loadLimit()]);

/** After the first screen has what it needs. */
const PRELOAD_AFTER = 5000;
/** Whoever stays this long may still be there when a later release has taken the files of this one away. */
const STAYS = 60_000;

/** What calls lay over the app, each loaded when it is first needed. */
export function CallOverlays() {
  const desk = useCallDesk();
  const [limit, setLimit] = useState<BusMap['showSessionLimit']>();
  const [lastCall, setLastCall] = useState<Id>();
  // Why the former call ended isn't said after the next one.
  if (desk.phase === 'calling' && desk.call.id !== lastCall) {
    setLastCall(desk.call.id);
    setLimit(undefined);
  }
  const [screenshare, setScreenshare] = useState('');
  useBus({ showSessionLimit: setLimit, ...screenshareHandlers(setScreenshare) });
  // A call must not wait for its dialogs where the connection is bad by then.
  useEffect(() => {
    const timer = setTimeout(() => void loadDialogs(), PRELOAD_AFTER);
    return () => clearTimeout(timer);
  }, []);
  const idle = desk.phase === 'idle';
  useEffect(() => {
    const timer = setTimeout(() => void loadScreens(), idle ? STAYS : 0);
    return () => clearTimeout(timer);
  }, [idle]);
  const wish = desk.phase === 'preparing' || desk.phase === 'starting' ? desk.call : undefined;
  const wishId = wish?.id;
  // Who leaves the page from which they wanted to call has given the call up.
  useEffect(() => {
    if (!wishId) return undefined;
    const isHere = rememberPlace();
    return navigationRef.addListener('state', () => {
      if (!isHere()) callDesk.leave(wishId);
    });
  }, [wishId]);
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
