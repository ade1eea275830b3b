import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunText } from '@/ui/widgets/MirunText';

const SHOWN_FOR = 2000;

/** Why something can't be picked: a line at the foot of a dialog that soon goes away. */
export function Refusal({ text, onClose }: { text: string; onClose: () => void }) {
  useEffect(() => {
    const timer = setTimeout(onClose, SHOWN_FOR);
    return () => clearTimeout(timer);
    // A second text doesn't start the time again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return (
    <View role="alert" style={styles.box}>
      <MirunText style={styles.text}>{text}</MirunText>
      <CloseIcon onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 12,
    paddingLeft: 16,
    borderRadius: 12,
    backgroundColor: colors.magenta_9,
  },
  text: { ...textStyles.body, flex: 1, color: colors.remote_3 },
});
