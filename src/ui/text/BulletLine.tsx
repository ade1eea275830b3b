import { StyleSheet, View } from 'react-native';

import { MirunBullet } from '@/ui/text/MirunBullet';
import { MirunTextV2, type MirunTextV2Props } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';

/** A line with a bullet before it. */
export const BulletLine = ({ text, ...rest }: { text: string } & Omit<MirunTextV2Props, 'children'>) => (
  <View style={styles.line}>
    <MirunBullet />
    <MirunTextV2 style={[textStyles.body, styles.text]} {...rest}>
      {text}
    </MirunTextV2>
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: 'row' }, text: { flex: 1 } });
