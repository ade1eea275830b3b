import { ActivityIndicator, StyleSheet } from 'react-native';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunText } from '../widgets/MirunText';

/** Blocks the screen while the app waits for something; only its owner ends it. */
export const StatusDialogWithIndicator = ({ isVisible, status }: { isVisible?: boolean; status?: string }) => (
  <MirunModal isVisible={isVisible} containerStyle={styles.box} accessibilityLabel={status}>
    <ActivityIndicator size="large" color={colors.grey} accessibilityLabel="Loading" />
    <MirunText type="semibold" style={styles.status}>
      {status}
    </MirunText>
  </MirunModal>
);

const styles = StyleSheet.create({
  box: {
    maxWidth: 311,
    alignItems: 'center',
    gap: 16,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.warm_white_6,
  },
  status: { ...textStyles.dialogHeading, textAlign: 'center' },
});
