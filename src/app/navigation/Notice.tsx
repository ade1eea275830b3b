/*
 * Centers a heading and, when a button title is given, a button under it; without a title
 * `onPress` has nothing to trigger it.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

/** A page that has only one thing to say, and a way on. */
export const Notice = ({ text, button, onPress }: { text: string; button?: string; onPress: () => void }) => (
  <View style={styles.page}>
    <MirunText role="heading" style={styles.text}>
      {text}
    </MirunText>
    {button ? <MirunButton title={button} kind="second" onPress={onPress} /> : null}
  </View>
);

/**
 * The color and alignment come after the spread so that they win over whatever the shared message
 * style sets.
 */
const styles = StyleSheet.create({
  page: { width: '100%', alignItems: 'center', paddingHorizontal: 16, paddingTop: 48, gap: 24 },
  text: { ...textStyles.message, color: colors.gray_2, textAlign: 'center' },
});
