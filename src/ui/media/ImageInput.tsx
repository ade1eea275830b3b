import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { CameraInput, GalleryInput } from './PhotoInput';
import type { pickedImage } from './pickedImage';

export type ImageInputProps = {
  onSelect: (image: pickedImage) => void;
  /** The picture shown; the owner changes it after a pick. */
  imgUri?: string | null;
  size?: number;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  hidePreview?: boolean;
  placeholderImage?: ImageSourcePropType;
  placeholderImageStyle?: StyleProp<ImageStyle>;
  placeholderText?: string;
  placeholderTextStyle?: StyleProp<TextStyle>;
  hideInputGallery?: boolean;
  hideInputCamera?: boolean;
};

type PreviewProps = ImageInputProps & {
  fallback: ImageSourcePropType;
  fallbackStyle: ImageStyle;
  tintColor?: string;
  boxStyle: ViewStyle;
};

function Preview({
  imgUri,
  size = 150,
  width = size,
  height = size,
  style,
  hidePreview,
  placeholderImage,
  placeholderImageStyle,
  placeholderText,
  placeholderTextStyle,
  ...own
}: PreviewProps) {
  if (hidePreview) return null;
  return (
    <View style={[styles.box, own.boxStyle, { width, height }, style]}>
      {imgUri ? (
        <MirunImage fills source={{ uri: imgUri }} accessibilityLabel="The chosen picture" style={{ width, height }} />
      ) : (
        <>
          <MirunImage
            source={placeholderImage ?? own.fallback}
            tintColor={placeholderImage ? undefined : own.tintColor}
            style={[
              placeholderImage ? styles.full : own.fallbackStyle,
              placeholderText ? styles.overText : null,
              placeholderImageStyle,
            ]}
          />
          {placeholderImage && placeholderText ? (
            <MirunText style={[styles.placeholder, placeholderTextStyle]}>{placeholderText}</MirunText>
          ) : null}
        </>
      )}
    </View>
  );
}

/** A picture with two small buttons that replace it. */
export const ImageInput = (props: ImageInputProps) => (
  <View style={styles.centred}>
    <Preview {...props} fallback={appImages.profile} fallbackStyle={styles.full} boxStyle={styles.plain} />
    <View style={styles.icons}>
      {props.hideInputGallery ? null : <GalleryInput onSelect={props.onSelect} iconColor={colors.black} />}
      {props.hideInputCamera ? null : <CameraInput onSelect={props.onSelect} iconColor={colors.black} />}
    </View>
  </View>
);

/** The same with buttons in words. */
export function ImageInputV2({ desc, ...props }: ImageInputProps & { desc?: string }) {
  const button = {
    onSelect: props.onSelect,
    buttonType: 'button',
    buttonColor: 'transparent',
    txtColor: 'winter_green_5',
    tintColor: colors.winter_green_5,
    buttonStyle: styles.wordButton,
  } as const;
  return (
    <View>
      <Preview
        {...props}
        fallback={appImages.gallery}
        fallbackStyle={styles.glyph}
        tintColor={colors.light_ochre_4}
        boxStyle={styles.bordered}
      />
      {desc ? (
        <MirunText type="medium" style={styles.desc}>
          {desc}
        </MirunText>
      ) : null}
      <View style={styles.buttons}>
        {props.hideInputGallery ? null : <GalleryInput {...button} buttonText="Upload Picture" />}
        {props.hideInputCamera ? null : <CameraInput {...button} buttonText="Take a Picture" />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  plain: { borderRadius: 10, backgroundColor: colors.lightgrey },
  bordered: { borderRadius: 6, borderWidth: 1, borderColor: colors.light_ochre_7, backgroundColor: colors.white },
  full: { width: '100%', height: '100%' },
  overText: { flexShrink: 1 },
  glyph: { width: 60, height: 54 },
  placeholder: { fontSize: 16, lineHeight: 24, color: colors.teal, textAlign: 'center' },
  icons: { flexDirection: 'row', justifyContent: 'space-evenly', gap: 24, marginTop: 5 },
  desc: { fontSize: 16, lineHeight: 24, color: colors.subheading, marginTop: 5 },
  buttons: { alignItems: 'flex-start', marginVertical: 12 },
  wordButton: {
    width: 'auto',
    minWidth: 0,
    minHeight: 44,
    alignSelf: 'flex-start',
    justifyContent: 'flex-start',
    paddingHorizontal: 0,
  },
});
