import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { LiveCamera } from '@/platform/liveCamera';
import type { LiveCameraHandle } from '@/platform/liveCamera.types';
import type { PhotoSize, PickedAsset } from '@/platform/photos.types';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { PageName } from '../widgets/PageName';
import { MirunPressable } from '../widgets/pressables';

type Capture = { photo?: PickedAsset; video?: string };

type Props = { video?: boolean; size?: PhotoSize; onUse: (capture: Capture) => void; onCancel: () => void };

/** The camera's picture with a button that takes a photo or records a video, then the question whether to use it. */
export function CaptureView({ video = false, size, onUse, onCancel }: Props) {
  const { device, height } = useAppSelector(({ layout }) => layout);
  const camera = useRef<LiveCameraHandle>(null);
  const [taken, setTaken] = useState<Capture>();
  const [recording, setRecording] = useState(false);
  const [failed, setFailed] = useState(false);
  const box = { width: device === 'xs' ? '90%' : 900, maxWidth: '100%', height: Math.min(507, height * 0.6) } as const;

  const takePhoto = async () => {
    const photo = await camera.current?.still(size);
    if (photo) setTaken({ photo });
  };
  const flipRecording = async () => {
    if (recording) return camera.current?.stop();
    setRecording(true);
    const address = await camera.current?.record();
    setRecording(false);
    if (address) setTaken({ video: address });
    return undefined;
  };
  const what = video ? 'Video' : 'Photo';
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      <PageName>{`New ${what}`}</PageName>
      <View style={[styles.top, { width: box.width }]}>
        <MirunButton
          title="Cancel"
          type="small"
          kind="quiet"
          imgName={appImages.left_arrow_mark}
          iconStyle={styles.arrow}
          testID="btn_web_capture_cancel"
          style={styles.cancel}
          onPress={onCancel}
        />
      </View>
      {taken ? (
        <>
          <MirunImage
            source={taken.photo ? { uri: taken.photo.uri } : appImages.manage_photos_v2}
            tintColor={taken.photo ? undefined : colors.light_ochre_4}
            accessibilityLabel={`The new ${what.toLowerCase()}`}
            style={box}
          />
          <View style={styles.buttons}>
            <MirunButton
              title={`Use ${what}`}
              kind="quiet"
              testID="webCamCapturePhotoBtn"
              style={styles.button}
              onPress={() => onUse(taken)}
            />
            <MirunButton
              title={`Retake ${what}`}
              color="black"
              txtColor="white"
              testID="btn_GoBack"
              style={styles.button}
              onPress={() => setTaken(undefined)}
            />
          </View>
        </>
      ) : (
        <>
          <View style={box}>
            <LiveCamera handle={camera} video={video} style={styles.fill} onError={() => setFailed(true)} />
            {failed ? (
              <MirunText style={styles.failed}>
                The camera can’t be opened. Allow it for this app, then try again.
              </MirunText>
            ) : null}
          </View>
          {video ? (
            <Trigger
              picture={recording ? appImages.stop_recoding_button : appImages.recorder_button}
              label={recording ? 'Stop Recording' : 'Start Recording'}
              onPress={() => void flipRecording()}
            />
          ) : (
            <Trigger picture={appImages.capture_button} label="Take photo" onPress={() => void takePhoto()} />
          )}
        </>
      )}
    </ScrollView>
  );
}

const Trigger = ({ picture, label, onPress }: { picture: ImageSourcePropType; label: string; onPress: () => void }) => (
  <MirunPressable onPress={onPress} accessibilityLabel={label} style={styles.trigger}>
    <MirunImage source={picture} style={styles.triggerPicture} />
    <MirunText type="semibold" style={styles.label}>
      {label}
    </MirunText>
  </MirunPressable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  page: { flexGrow: 1, alignItems: 'center', paddingVertical: 20 },
  top: { maxWidth: '100%', marginBottom: 20 },
  cancel: { width: 110, alignSelf: 'flex-start' },
  arrow: { marginRight: 5 },
  fill: { width: '100%', height: '100%' },
  failed: { ...StyleSheet.absoluteFill, padding: 24, ...textStyles.message, color: colors.white, textAlign: 'center' },
  buttons: { width: 343, maxWidth: '90%', marginVertical: 30, gap: 12 },
  button: { width: '100%' },
  trigger: { marginTop: 32, marginBottom: 20, alignItems: 'center', gap: 16 },
  triggerPicture: { width: 72, height: 72 },
  label: { fontSize: 16, lineHeight: 24, color: colors.white },
});
