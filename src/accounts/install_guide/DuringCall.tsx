/*
 * Lets the user photograph the equipment during the call and shows the pictures in a grid. A
 * picture arrives in one of two ways: directly from `photos.take`, or from a capture route that
 * reports it over the bus as `photoCapture`. Both ways end in `handlePhotoUpload`, which adds the
 * picture to the grid and uploads it for the resident in setup.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { tellError, tellNotSent } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import { photos } from '@/platform/photos';
import { NoCameraAccessDialog } from '@/ui/media/NoCameraAccessDialog';
import { appImages } from '@/ui/theme/appImages';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';

import type { Instructions } from './installGuide.logic';
import { InstructionRows } from './InstructionRows';
import { switchInstallApi } from './switchInstallApi';

/** Sockets and labels must stay readable. */
const DETAILED = { maxWidth: 4000, maxHeight: 4000 };

const NOT_SENT = 'Your photo was not sent. Please take it again.';

/** Photos of the TV and its devices help the specialist on the call. */
export function DuringCall({ rows }: { rows: Instructions | undefined }) {
  // The uris in the order of arrival, kept only as long as this component is mounted; going back a
  // step in the guide empties the grid.
  const [capturedPhotos, setCapturedPhotos] = useState<string[]>([]);
  const [refused, setRefused] = useState(false);

  const handlePhotoUpload = async (uri: string) => {
    // Several assets can arrive in one loop, so each call has to append to the latest list and not
    // to the one from its render. The picture appears before it is sent and stays in the grid if
    // sending fails.
    setCapturedPhotos((taken) => [...taken, uri]);
    // Taken from the store at the moment of upload, so that the resident now in setup counts even
    // if this closure is older.
    const residentId = getState().user.switchInSetupResident;
    if (!residentId) {
      log.error('No resident in setup: ');
      return tellError(NOT_SENT);
    }
    const answer = await switchInstallApi.uploadPhotoDuringInstall({ residentId, uri });
    if (!answer.ok) tellNotSent(answer, NOT_SENT);
  };

  useBus({
    photoCapture: ({ ctx, photoData }) => {
      // Takes only events with the `ctx` that `takePicture` hands to the capture route.
      if (ctx === 'setup-capture') void handlePhotoUpload(photoData.uri);
    },
  });

  const takePicture = async () => {
    // Nothing is returned from the route here; its picture comes later through the bus handler
    // above.
    if (!photos.hasCameraApp()) return navigateTo('SWITCH_INSTALL_SOURCE_DEVICE_CAPTURE', { ctx: 'setup-capture' });
    const answer = await photos.take(DETAILED);
    // A refused permission opens the dialog, while any other answer without assets ends quietly.
    if ('assets' in answer) answer.assets.forEach(({ uri }) => void handlePhotoUpload(uri));
    else if ('errorCode' in answer && answer.errorCode === 'permission') {
      log.debug('SwitchInstallSourceDevice ::', 'camera permission not granted');
      setRefused(true);
    }
  };

  return (
    <>
      <InstructionRows rows={rows} />
      <MirunButton title="Take a picture" imgName={appImages.capture} onPress={takePicture} />
      {capturedPhotos.length ? (
        <View style={styles.grid}>
          {capturedPhotos.map((uri, index) => (
            <MirunImage key={index} source={{ uri }} style={styles.photo} />
          ))}
        </View>
      ) : null}
      <NoCameraAccessDialog isVisible={refused} type="photos" cancelHandler={() => setRefused(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: 109, height: 109, borderRadius: 6 },
});
