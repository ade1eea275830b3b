import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Picture as PictureType } from './picture.types';

/** The address of a picture that ships with the app; only those may serve as a mask, since other servers forbid it. */
const shippedUri = (source: unknown) =>
  typeof source === 'object' &&
  source !== null &&
  'uri' in source &&
  typeof source.uri === 'string' &&
  source.uri.startsWith('/assets/')
    ? source.uri
    : undefined;

export const Picture: PictureType = ({ source, tintColor, style, ...rest }) => {
  const uri = tintColor === undefined ? undefined : shippedUri(source);
  if (!source || !uri)
    return <Image {...rest} source={source} style={[style, tintColor ? { tintColor } : null]} resizeMode="contain" />;
  const { testID, accessibilityLabel } = rest;
  const mask = {
    maskImage: `url(${uri})`,
    maskSize: 'contain',
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
  } as ViewStyle;
  return (
    <View
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      role={accessibilityLabel ? 'img' : undefined}
      style={[StyleSheet.flatten(style) as ViewStyle, { backgroundColor: tintColor }, mask]}
    />
  );
};
