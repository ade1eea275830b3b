import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

const labels = ['home', 'end', 'page up', 'page down', 'back', 'menu', 'f1', 'f2', 'f3', 'f4', 'f5'];

interface Props {
  pressInHandler: (code: string) => void;
  pressOutHandler: (code: string) => void;
}

/** Keys that a phone's own screen lacks. */
export const VantixShortcuts = ({ pressInHandler, pressOutHandler }: Props) => (
  <View style={styles.block}>
    {labels.map((label) => {
      const code = label.replace(' ', '_');
      return (
        <MirunPressable
          key={code}
          role="button"
          accessible
          tabIndex={0}
          style={styles.key}
          onPressIn={() => pressInHandler(code)}
          onPressOut={() => pressOutHandler(code)}
        >
          <MirunText style={styles.label}>{label}</MirunText>
        </MirunPressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  block: { width: 200, flexDirection: 'row', flexWrap: 'wrap' },
  key: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.gray_2,
  },
  label: { fontSize: 12, lineHeight: 14, color: colors.white, textAlign: 'center' },
});
