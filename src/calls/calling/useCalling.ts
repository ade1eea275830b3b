import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { permissions } from '@/core/access/permissions';
import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { useKeyPress } from '@/platform/keyPress';
import type { SessionHandle, VideoStats } from '@/platform/videoSession.types';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { type Call, callDesk } from '../shared/callDesk';
import { hangUp } from '../shared/onCall';

const HIDE_AFTER = 15_000;

/** The call's video session says goodbye when the call ends; a screen that closes ends its call. */
export function useHangUp({ id }: Call) {
  const session = useRef<SessionHandle>(null);
  // A layout effect ends before the session does, which the phone's Back would leave without its goodbye.
  useLayoutEffect(() => {
    callDesk.keep(id, 'session', () => () => session.current?.signal('Status', 'Dropped'));
    return () => hangUp(id);
  }, [id]);
  return session;
}

/** How far what lies over the picture keeps from the window's edges. */
export function useEdges() {
  const insets = useSafeAreaInsets();
  const side = useSizeClass() === 'xs' ? 16 : 44;
  return { top: insets.top ? insets.top + 10 : 16, side, bottom: insets.bottom };
}

/** What the phone itself sends. */
export function useOwnMedia() {
  /** Unknown until the phone has answered: the session would ask for a camera that nobody may use. */
  const [hasCamera, setHasCamera] = useState<boolean>();
  const [own, setOwn] = useState({
    publishAudio: true,
    publishVideo: true,
    cameraPosition: 'front' as 'front' | 'back',
  });
  useEffect(() => {
    void permissions.checkCameraPermission().then((answer) => setHasCamera(answer === 'granted'));
  }, []);
  return {
    ready: hasCamera !== undefined,
    publishing: {
      ...own,
      hasCamera: hasCamera === true,
      resolution: runtime.resolution,
      frameRate: runtime.frame_rate,
    },
    toggleAudio: () => setOwn({ ...own, publishAudio: !own.publishAudio }),
    toggleVideo: () => setOwn({ ...own, publishVideo: !own.publishVideo }),
    toggleCamera: () => setOwn({ ...own, cameraPosition: own.cameraPosition === 'front' ? 'back' : 'front' }),
  };
}

/** The controls go away by themselves, from the moment the other side is seen. */
export function useControls({ connected, streams }: Call) {
  const [shown, setShown] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hideLater = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setShown(false), HIDE_AFTER);
  };
  const streamsChanged = useEffectEvent((more: boolean) => (more ? hideLater() : clearTimeout(timer.current)));
  const before = useRef(0);
  useEffect(() => {
    if (streams.length !== before.current) streamsChanged(streams.length > before.current);
    before.current = streams.length;
  }, [streams.length]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const show = () => {
    setShown(true);
    hideLater();
  };
  const touch = () => {
    if (connected) show();
  };
  useKeyPress(touch);
  return {
    shown: connected && shown,
    toggle() {
      if (!connected) return;
      if (!shown) return show();
      clearTimeout(timer.current);
      setShown(false);
    },
    /** The pointer moves, or a control was pressed. */
    touch,
  };
}

const ofConnection = /^(in|out|remote-in|remote-out)bound-rtp$/;
export const logStats = (records: VideoStats[]) =>
  log.debug(
    'call statistics',
    records.filter(({ type }) => ofConnection.test(type)),
  );
