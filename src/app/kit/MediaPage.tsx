/*
 * Shows the widgets around pictures, videos and documents: image inputs, dialogs for refused
 * permissions, pinch zoom, the question before sending, a web view and a PDF viewer. Buttons put
 * the page into a state that would otherwise need a real refusal or real files, and the dialogs
 * open from that state. Their handlers only reset it, so nothing is sent and no settings are
 * opened.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ConfirmSendMediaDialog } from '@/messaging/shared/media/ConfirmSendMediaDialog';
import { ImageInput, ImageInputV2 } from '@/ui/media/ImageInput';
import { MirunWebView } from '@/ui/media/MirunWebView';
import { NoCameraAccessDialog } from '@/ui/media/NoCameraAccessDialog';
import { OpenWebSettingsDialog } from '@/ui/media/OpenWebSettingsDialog';
import { PDFViewer } from '@/ui/media/PDFViewer';
import { PhotosPermissionDialog } from '@/ui/media/PhotosPermissionDialog';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Three file types and both short and long durations, to give the dialog some variety. The array
 * itself is not changed: removing a video builds a new one, so the button can bring back all
 * three.
 */
const samples = [
  { id: '1', uri: '', fileName: 'garden.mp4', duration: 42 },
  { id: '2', uri: '', fileName: 'party.mov', duration: 312 },
  { id: '3', uri: '', fileName: 'old.avi', duration: 12 },
];

/**
 * Each text is button title, React key and state value in one. The as const turns them into a
 * union type, so a dialog that compares with a misspelt name does not compile.
 */
const refusals = ['Photos refused', 'Camera refused', 'Camera refused in the browser'] as const;
const help = {
  title: 'Allow the camera',
  text: 'Press the camera in the address bar, then “Allow”.',
  link: 'https://example.com/camera',
};

/**
 * Both addresses at the end of the page are built from the origin of the current web page. The
 * optional chaining keeps rendering from throwing where there is no location, as in a phone app;
 * only the path is left then.
 */
export function MediaPage() {
  // Holds one refusal at a time, so at most one of the three dialogs is visible; undefined shuts
  // them all.
  const [refused, setRefused] = useState<(typeof refusals)[number]>();
  const close = () => setRefused(undefined);
  // Doubles as the dialog's open flag: it is visible while at least one video is left. Removal
  // goes by position, not by id, so removing index 1 of the three keeps garden.mp4 and old.avi,
  // and removing the last one closes the dialog just as sending or cancelling does.
  const [videos, setVideos] = useState<typeof samples>([]);
  // Shared by the two image inputs, so a picture chosen in one is passed to the other as well.
  const [uri, setUri] = useState('');
  const [taps, setTaps] = useState(0);
  return (
    <>
      <Sample title="Pictures of people and rooms">
        <ImageInput imgUri={uri} onSelect={(image) => setUri(image.uri)} />
        <ImageInputV2 imgUri={uri} onSelect={(image) => setUri(image.uri)} desc="Shown on the TV" />
      </Sample>
      <Sample title="When the phone says no">
        {refusals.map((name) => (
          <MirunButton key={name} title={name} kind="second" onPress={() => setRefused(name)} />
        ))}
        <PhotosPermissionDialog
          visible={refused === 'Photos refused'}
          variant="gallery"
          openSettingsHandler={close}
          cancelHandler={close}
        />
        <NoCameraAccessDialog isVisible={refused === 'Camera refused'} type="videos" cancelHandler={close} />
        <OpenWebSettingsDialog
          visible={refused === 'Camera refused in the browser'}
          data={help}
          type="video"
          settingsVal={{ micSett: true }}
          cancelHandler={close}
          callAnywayHandler={close}
        />
      </Sample>
      <Sample title="Zooms with two fingers">
        <PinchZoom zoomWithinView onSingleTap={() => setTaps(taps + 1)}>
          <MirunImage source={appImages.daily_checkin} style={{ width: '100%', height: 200 }} />
        </PinchZoom>
        <MirunText style={textStyles.small}>{`${taps} taps`}</MirunText>
      </Sample>
      <Sample title="Asks before media is sent">
        <MirunButton title="Send three videos" kind="second" onPress={() => setVideos(samples)} />
        <ConfirmSendMediaDialog
          visible={videos.length > 0}
          type="videos"
          mediaToSend={videos}
          residentId=""
          closeHandler={() => setVideos([])}
          sendMediaHandler={() => setVideos([])}
          removeMediaHandler={(index) => setVideos(videos.filter((_, place) => place !== index))}
        />
      </Sample>
      <Sample title="A page of the web">
        <View style={{ height: 300 }}>
          <MirunWebView url={`${globalThis.location?.origin ?? ''}/favicon.svg`} />
        </View>
      </Sample>
      <Sample title="A PDF">
        <View style={{ height: 300 }}>
          <PDFViewer pdfSource={`${globalThis.location?.origin ?? ''}/documents/menu.pdf`} />
        </View>
      </Sample>
    </>
  );
}
