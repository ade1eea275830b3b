import { StyleSheet } from 'react-native';

import { MirunText } from './MirunText';

/** The heading of a page that shows none: for screen readers and the browser's tab. */
export const PageName = ({ children }: { children: string }) => (
  <MirunText role="heading" style={styles.unseen}>
    {children}
  </MirunText>
);

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
