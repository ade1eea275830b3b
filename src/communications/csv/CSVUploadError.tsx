/*
 * Shows the reasons for a refused table in a dialog, one bullet for each. It keeps no state of its
 * own: it is visible as long as the list has entries, so whoever owns the list must empty it in
 * onOkPress, which both the button and a press on the backdrop call.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { BulletLine } from '@/ui/text/BulletLine';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * Serves as the visible heading and as the dialog's accessibility label, so the two can't drift
 * apart.
 */
const HEADING = 'We encountered the following errors while uploading:';

/** What the server found in a table that it refused; hidden while there is nothing. */
export const CSVUploadError = ({ errors, onOkPress }: { errors: readonly string[]; onOkPress: () => void }) => (
  <MirunModal isVisible={errors.length > 0} onBackdropPress={onOkPress} accessibilityLabel={HEADING}>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.lines}>
      <View style={styles.heading}>
        <MirunImage source={appImages.error_warning_line} tintColor={colors.remote_3} style={styles.sign} />
        <MirunText role="heading" style={[textStyles.card, styles.words]}>
          {HEADING}
        </MirunText>
      </View>
      {errors.map((error, index) => (
        <BulletLine key={index} text={error} />
      ))}
    </ScrollView>
    <MirunButton title="Continue" onPress={onOkPress} />
  </MirunModal>
);

/**
 * The scroll area doesn't grow beyond its lines but may shrink, so a long list scrolls while the
 * button below stays in view.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  lines: { gap: 8, paddingBottom: 24 },
  heading: { flexDirection: 'row', gap: 12 },
  sign: { width: 32, height: 32 },
  words: { flex: 1 },
});
