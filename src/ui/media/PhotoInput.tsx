import { useState } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { log } from '@/core/logging/log';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { photos } from '@/platform/photos';
import type { PickAnswer, PickedAsset } from '@/platform/photos.types';

import { Overlay } from '../overlays/Overlay';
import { appImages } from '../theme/appImages';
import { MirunButton } from '../widgets/MirunButton';
import { MirunIcon } from '../widgets/MirunIcon';
import { CaptureView } from './CaptureView';
import { PhotosPermissionDialog } from './PhotosPermissionDialog';
import { photoSize, type pickedImage } from './pickedImage';

type PhotoInputProps = {
  onSelect: (image: pickedImage) => void;
  /** "button": with words; else an icon. */
  buttonType?: 'button';
  buttonText?: string;
  /** A palette name. */
  buttonColor?: string;
  txtColor?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  tintColor?: ColorValue;
  iconColor?: ColorValue;
};

const sources = {
  gallery: { icon: 'image', picture: appImages.gallery, testID: 'uploadPic_btn', label: 'Choose a picture' },
  camera: { icon: 'camera', picture: appImages.capture, testID: 'takePic_btn', label: 'Take a picture' },
} as const;

const complain = (heading: string, body = '') =>
  dispatch(userActions.openPopupAlert({ heading, body: [body], type: 'error', version: 2, duration: 10000 }));

function PhotoInput({ source, onSelect, buttonType, ...look }: PhotoInputProps & { source: keyof typeof sources }) {
  const [refused, setRefused] = useState(false);
  const [capturing, setCapturing] = useState(false);
  const { icon, picture, testID, label } = sources[source];

  const select = ({ uri, width, height }: PickedAsset) => {
    log.debug('filepath print: ', uri);
    onSelect({ uri, cancelled: false, width, height });
  };
  const take = (answer: PickAnswer) => {
    if ('assets' in answer) return select(answer.assets[0]);
    if ('cancelled' in answer) return log.debug('User cancelled image picker');
    if (answer.errorCode === 'permission') return setRefused(true);
    const noCamera = answer.errorCode === 'camera_unavailable';
    return complain(
      noCamera ? 'Camera Permission Error' : 'Permission Error!!!',
      noCamera ? 'Camera not available on device' : answer.errorMessage,
    );
  };
  const start = async () => {
    if (source === 'gallery') return take(await photos.pick(photoSize));
    if (!photos.hasCameraApp()) return setCapturing(true);
    return take(await photos.take(photoSize));
  };
  return (
    <>
      {buttonType === 'button' ? (
        <MirunButton
          title={look.buttonText ?? label}
          color={look.buttonColor}
          txtColor={look.txtColor}
          imgName={picture}
          tintColor={look.tintColor}
          iconStyle={look.iconStyle}
          buttonTextStyle={look.buttonTextStyle}
          testID={testID}
          style={[styles.button, look.buttonStyle]}
          onPress={() => void start()}
        />
      ) : (
        <MirunIcon
          name={icon}
          size={44}
          iconColor={look.iconColor}
          accessibilityLabel={label}
          testID={testID}
          onPress={() => void start()}
        />
      )}
      <PhotosPermissionDialog
        visible={refused}
        variant={source}
        openSettingsHandler={() => setRefused(false)}
        cancelHandler={() => setRefused(false)}
      />
      {capturing ? (
        <Overlay label={label} onClose={() => setCapturing(false)}>
          <View style={styles.capture}>
            <CaptureView
              size={photoSize}
              onCancel={() => setCapturing(false)}
              onUse={({ photo }) => {
                setCapturing(false);
                if (photo) select(photo);
              }}
            />
          </View>
        </Overlay>
      ) : null}
    </>
  );
}

/** A picture of the phone's library. */
export const GalleryInput = (props: PhotoInputProps) => <PhotoInput {...props} source="gallery" />;

/** A picture taken now. */
export const CameraInput = (props: PhotoInputProps) => <PhotoInput {...props} source="camera" />;

const styles = StyleSheet.create({
  button: { width: 311, maxWidth: '100%' },
  capture: { flex: 1 },
});
