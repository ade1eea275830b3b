import { StyleSheet, View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

const TEXT =
  "Your card's security code (CVV or CVC) is the 3 or 4 digit number located on the front or back of most cards.";

/** Where the security code is printed. */
export const CardCVInfoDialog = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <MirunModal isVisible={isVisible} onBackdropPress={onClose} closeIcon accessibilityLabel="Security Code">
    <MirunText style={[textStyles.message, styles.text]}>{TEXT}</MirunText>
    <View style={styles.cards}>
      <MirunImage source={appImages.credit_card_1} style={styles.card} />
      <MirunImage source={appImages.credit_card_2} style={styles.card} />
    </View>
  </MirunModal>
);

const styles = StyleSheet.create({
  text: { paddingRight: 32 },
  cards: { flexDirection: 'row', gap: 16, marginTop: 16, justifyContent: 'center' },
  card: { width: 136, height: 85 },
});
