import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Picture as PictureType } from './picture.types';

const addressOf = (source: unknown) =>
  typeof source === 'object' && source !== null && 'uri' in source && typeof source.uri === 'string'
    ? source.uri
    : undefined;

/** Pictures that ship with the app; only those may serve as a mask, since other servers forbid it. */
const isShipped = (uri: string) => uri.startsWith('/assets/');

/** Pictures on a server have no size of their own here. */
const isServed = (source: unknown) => typeof source === 'object' && source !== null && !('width' in source);

export const Picture: PictureType = ({ source, tintColor, style, fills, onLoad, onError, ...rest }) => {
  const uri = addressOf(source);
  const isMask = uri !== undefined && tintColor !== undefined && isShipped(uri);
  const tell = useEffectEvent((loaded: boolean) => (loaded ? onLoad?.() : onError?.()));
  // Styles don't tell whether their pictures have come. The browser answers both with one request.
  useEffect(() => {
    if (!uri) return undefined;
    const same = new window.Image();
    // As browsers ask for masks.
    if (isMask) same.crossOrigin = 'anonymous';
    same.onload = () => tell(true);
    same.onerror = () => tell(false);
    same.src = uri;
    return () => {
      same.onload = null;
      same.onerror = null;
    };
  }, [uri, isMask]);

  const fit = fills ? 'cover' : 'contain';
  // The library measures each of its pictures: lists with hundreds of them stutter.
  if (uri && tintColor === undefined && isServed(source)) {
    const picture = {
      backgroundImage: `url(${JSON.stringify(uri)})`,
      backgroundSize: fit,
      backgroundPosition: 'center',
      backgroundRepeat: 'no-repeat',
    } as ViewStyle;
    return <View {...rest} role={rest.accessibilityLabel ? 'img' : undefined} style={[style as ViewStyle, picture]} />;
  }
  if (!isMask)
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
