import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import type { MirunButtonProps } from '@/ui/widgets/MirunButton';

import type { useTvCamera } from './useTvCamera';

const asking = 'A message is being shown on the TV asking to turn the camera on.';

/** How the wish to turn on the resident's camera stands. */
export function CameraRequestDialog({ name, camera }: { name: string; camera: ReturnType<typeof useTvCamera> }) {
  const { kind = 'camRequested', seconds = 0 } = camera.request ?? {};
  const countdown = `video will start in ${seconds} seconds...`;
  const cancel: MirunButtonProps = {
    title: camera.passive ? "Don't Start Video" : 'Cancel Request',
    kind: 'quiet',
    onPress: camera.cancel,
  };
  const requested = { heading: camera.passive ? countdown.replace('v', 'V') : 'Video Requested', buttons: [cancel] };
  const ok = [{ title: 'OK', onPress: camera.close }];
  const dialogs = {
    camRequested: { ...requested, paragraphs: camera.passive ? [] : [asking, `Waiting for ${name} to respond`] },
    autoCamRequested: {
      ...requested,
      paragraphs: camera.passive ? [] : [asking, `If ${name} doesn't respond, ${countdown}`],
      buttons: camera.canConnectNow
        ? [{ title: 'Start Video Now', onPress: camera.connectNow, testID: 'callingScreen_connect_now_camera' }, cancel]
        : [cancel],
    },
    camDenied: {
      heading: 'Request Denied',
      paragraphs: [`${name} denied your request to turn on the VelmoraTV camera.`],
      buttons: ok,
    },
    camDisabled: {
      heading: 'Camera Disabled',
      paragraphs: [`${name} has not turned on the VelmoraTV camera.`],
      buttons: ok,
    },
  };
  return <NoticeDialog isVisible={camera.showsRequest} {...dialogs[kind]} onClose={camera.close} />;
}
