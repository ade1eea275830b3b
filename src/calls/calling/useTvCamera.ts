import { useEffect, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { USAGE_MODE } from '@/core/config/options';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { switchStateSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { ccFwPermSelector } from '@/core/store/user';
import { haptics } from '@/platform/haptics';

import type { Call } from '../shared/callDesk';
import { callRoom } from '../shared/onCall';

type Kind = 'camRequested' | 'autoCamRequested' | 'camDenied' | 'camDisabled';
interface CameraRequest {
  kind: Kind;
  seconds: number;
}

const REQUEST_SECONDS = 15;

/** A command for the TV box, in the call's own socket room. */
export function sendCommand(call: Call, command: 'control' | 'camera', data: object) {
  haptics.tap();
  dispatch(
    socketActions.broadcastMessage({
      chId: callRoom(call.session),
      type: 'control',
      payload: { command, data, switch_id: '' },
      // A volume key that works late makes it loud later.
      expires: command === 'control',
    }),
  );
}

/** The camera on the resident's TV: whether it is on, and what became of the wish to see them. */
export function useTvCamera(call: Call) {
  const { emergency = false, turn_on_webcam: turnOnWebcam = false } = call.request?.payload ?? {};
  const box = useAppSelector(({ room }) => switchStateSelector(room, call.switchId));
  const user = useAppSelector((state) => state.user);
  const allows = (feature: string) => ccFwPermSelector(user, feature, box?.release_version);
  const [request, setRequest] = useState<CameraRequest>();
  const on = call.cameraOn ?? turnOnWebcam;
  const command = (op: string) => sendCommand(call, 'camera', { op });

  // The TV connects the camera of an AutoConnect call when nobody answers.
  const counting = request?.kind === 'autoCamRequested';
  useEffect(() => {
    if (!counting) return undefined;
    const timer = setInterval(
      () => setRequest((now) => (now && now.seconds > 0 ? { ...now, seconds: now.seconds - 1 } : undefined)),
      1000,
    );
    return () => clearInterval(timer);
  }, [counting]);

  const close = () => setRequest(undefined);
  useBus({
    CAMERA_ACK({ command: about, op }) {
      if (about !== 'camera_ack') return;
      if (op === 'accepted') close();
      else if (op === 'declined') setRequest({ kind: request ? 'camDenied' : 'camDisabled', seconds: 0 });
    },
  });

  return {
    connected: box?.video_camera_connected === 1,
    on,
    request,
    /** Older TV boxes don't say how a request stands. */
    showsRequest: Boolean(request) && allows('video_call_messaging'),
    canConnectNow: allows('call_connect_now'),
    passive: call.usage_mode === USAGE_MODE.PASSIVE,
    press() {
      command(on ? 'disable' : turnOnWebcam ? 'connect_now' : 'enable');
      if (on || turnOnWebcam) return;
      setRequest({ kind: emergency ? 'autoCamRequested' : 'camRequested', seconds: REQUEST_SECONDS });
    },
    cancel() {
      command('dismiss');
      close();
    },
    connectNow: () => command('connect_now'),
    close,
  };
}
