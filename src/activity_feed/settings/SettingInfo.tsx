/*
 * Puts a short text beside an info button that opens a dialog with the longer paragraphs in
 * `more`; the short text is also the button's label, which tells several such buttons apart.
 */
import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/dialogs/ask';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunText } from '@/ui/widgets/MirunText';

/** A line about settings, with more behind its "i". */
export const SettingInfo = ({ text, more }: { text: string; more: string[] }) => (
  <View style={styles.info}>
    <MirunText style={textStyles.small}>{text}</MirunText>
    <InfoButton label={text} onPress={() => void ask({ body: more })} />
  </View>
);

const styles = StyleSheet.create({ info: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
