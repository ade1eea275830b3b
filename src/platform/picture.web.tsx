import { useSyncExternalStore } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { network } from './network';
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

/** The address of a picture on a server, which has no size of its own here. */
const servedUri = (source: unknown) =>
  typeof source === 'object' && source !== null && 'uri' in source && !('width' in source) ? source.uri : undefined;

const Drawn: PictureType = ({ source, tintColor, style, fills, ...rest }) => {
  const served = tintColor === undefined && !rest.onLoad && !rest.onError && servedUri(source);
  const fit = fills ? 'cover' : 'contain';
  // The library measures each of its pictures: lists with hundreds of them stutter.
  if (served) {
    const picture = {
      backgroundImage: `url(${JSON.stringify(served)})`,
      backgroundSize: fit,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
    } as ViewStyle;
    return <View {...rest} role={rest.accessibilityLabel ? 'img' : undefined} style={[style as ViewStyle, picture]} />;
  }
  const uri = tintColor === undefined ? undefined : shippedUri(source);
  if (!source || !uri)
    return <Image {...rest} source={source} style={[style, tintColor ? { tintColor } : null]} resizeMode={fit} />;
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

let returns = 0;
network.onReturn(() => {
  returns += 1;
});

/** Browsers never ask again for a picture that they couldn't load: it is drawn anew when the connection returns. */
export const Picture: PictureType = (props) => (
  <Drawn key={useSyncExternalStore(network.onReturn, () => returns)} {...props} />
);
