import { Image, type ImageSource } from 'expo-image';

import type { Picture as PictureType } from './picture.types';

export const Picture: PictureType = ({ source, tintColor, ...rest }) => (
  <Image
    {...rest}
    source={source as ImageSource | number | undefined}
    tintColor={tintColor as string | undefined}
    contentFit="contain"
    accessible={rest.accessibilityLabel !== undefined}
  />
);
