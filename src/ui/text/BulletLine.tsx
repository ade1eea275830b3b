/*
 * Sets a dot and a text side by side in a row; the caller's style comes last, so it wins over the
 * body style.
 */
import { StyleSheet, View } from 'react-native';

import { MirunBullet } from '@/ui/text/MirunBullet';
import { MirunTextV2, type MirunTextV2Props } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';

/** A line with a bullet before it. */
export const BulletLine = ({ text, style, ...rest }: { text: string } & Omit<MirunTextV2Props, 'children'>) => (
  <View style={styles.line}>
    <MirunBullet />
    <MirunTextV2 {...rest} style={[textStyles.body, styles.text, style]}>
      {text}
    </MirunTextV2>
  </View>
);

/**
 * The text takes the width that the dot leaves, so long text wraps beside it.
 */
const styles = StyleSheet.create({ line: { flexDirection: 'row' }, text: { flex: 1 } });
