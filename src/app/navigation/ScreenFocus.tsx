import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { useInView } from '@/core/routes/useInView';
import { useScreenFocus } from '@/platform/screenFocus';

/** Stands around every screen: its first heading names the page and takes the focus. */
export function ScreenFocus({ children }: { children: ReactNode }) {
  const screen = useRef<View>(null);
  useScreenFocus(screen, useInView(), envConfig.app_title);
  return (
    <View ref={screen} role="main" style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
