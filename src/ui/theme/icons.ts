// Written by scripts/make-pictures.mjs from scripts/pictures/icons.txt: add a glyph there.
import type { ImageSourcePropType } from 'react-native';

/**
 * Each path is written out in full because the React Native bundler resolves image requires while
 * it builds; a path put together from a name at run time would not be found. The object has no
 * type annotation, so that its exact keys can be read from it below.
 */
const glyphs = {
  alert: require('@/assets/icons/alert.png'),
  'alert-circle': require('@/assets/icons/alert-circle.png'),
  'arrow-left': require('@/assets/icons/arrow-left.png'),
  calendar: require('@/assets/icons/calendar.png'),
  camera: require('@/assets/icons/camera.png'),
  check: require('@/assets/icons/check.png'),
  'check-circle': require('@/assets/icons/check-circle.png'),
  'checkbox-blank-outline': require('@/assets/icons/checkbox-blank-outline.png'),
  'checkbox-marked': require('@/assets/icons/checkbox-marked.png'),
  'chevron-down': require('@/assets/icons/chevron-down.png'),
  'chevron-left': require('@/assets/icons/chevron-left.png'),
  'chevron-right': require('@/assets/icons/chevron-right.png'),
  'chevron-up': require('@/assets/icons/chevron-up.png'),
  close: require('@/assets/icons/close.png'),
  'clock-outline': require('@/assets/icons/clock-outline.png'),
  'dots-vertical': require('@/assets/icons/dots-vertical.png'),
  eye: require('@/assets/icons/eye.png'),
  'eye-off': require('@/assets/icons/eye-off.png'),
  image: require('@/assets/icons/image.png'),
  microphone: require('@/assets/icons/microphone.png'),
  minus: require('@/assets/icons/minus.png'),
  pencil: require('@/assets/icons/pencil.png'),
  plus: require('@/assets/icons/plus.png'),
  'plus-circle': require('@/assets/icons/plus-circle.png'),
  send: require('@/assets/icons/send.png'),
  star: require('@/assets/icons/star.png'),
  'trash-can': require('@/assets/icons/trash-can.png'),
  'clock-alert': require('@/assets/icons/clock-alert.png'),
  webcam: require('@/assets/icons/webcam.png'),
  'video-plus': require('@/assets/icons/video-plus.png'),
  'phone-hangup': require('@/assets/icons/phone-hangup.png'),
  download: require('@/assets/icons/download.png'),
};

/**
 * Taken from the keys, so a new glyph extends the type by itself and a misspelt icon name does not
 * compile.
 */
export type IconName = keyof typeof glyphs;

/**
 * The same object under a stricter type: the values count as image sources, whatever type
 * `require` gives them, while the keys stay exact. Annotating `glyphs` itself with this type would
 * make `IconName` refer to itself.
 */
export const icons: Record<IconName, ImageSourcePropType> = glyphs;
