import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { testId } from '../widgets/testId';

type Props = { text?: string; visible?: boolean; style?: StyleProp<TextStyle>; testID?: string };

/** One error line under a field. */
export function ErrorText({ text, visible = true, style, testID }: Props) {
  if (!visible || !text) return null;
  return (
    <View style={styles.row} role="alert">
      <MirunIcon name="alert-circle" size={36} width={18} height={24} iconColor={colors.remote_3} />
      <MirunText type="medium" style={[styles.text, style]} testID={testId(testID, 'error_txt_', text)}>
        {text}
      </MirunText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  text: { flexShrink: 1, color: colors.remote_3, fontSize: 16, lineHeight: 24 },
});
