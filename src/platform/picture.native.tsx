import { Image, type ImageSource } from 'expo-image';

import type { Picture as PictureType } from './picture.types';

export const Picture: PictureType = ({ source, tintColor, fills, ...rest }) => (
  <Image
    {...rest}
    source={source as ImageSource | number | undefined}
    tintColor={tintColor as string | undefined}
    contentFit={fills ? 'cover' : 'contain'}
    accessible={rest.accessibilityLabel !== undefined}
  />
);
