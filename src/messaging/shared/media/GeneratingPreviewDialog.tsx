import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/** While the pictures of what was picked are made. */
export const GeneratingPreviewDialog = ({ isVisible }: { isVisible: boolean }) => (
  <MirunModal isVisible={isVisible} accessibilityLabel="Generating Preview">
    <View style={styles.content}>
      <ActivityIndicator size="large" color={colors.winter_green_5} />
      <MirunText role="heading" style={textStyles.dialogHeading}>
        Generating Preview
      </MirunText>
    </View>
  </MirunModal>
);

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: 16, paddingVertical: 24 } });
