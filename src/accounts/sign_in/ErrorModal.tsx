/*
 * Explains that an address has no invitation and whom to ask for one. The dialog keeps no state of
 * its own: pressing the backdrop or the control in its head just calls `onClose`, and it stays
 * open until the caller sets `visible` to false.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { MirunModal } from '@/ui/frames/MirunModal';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBackNavigation } from '@/ui/widgets/MirunBackNavigation';
import { MirunText } from '@/ui/widgets/MirunText';

/** Tells who can't be sent an invitation how to get one. */
export const ErrorModal = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <MirunModal
    isVisible={visible}
    onBackdropPress={onClose}
    containerStyle={styles.card}
    accessibilityLabel="Cannot send Invite"
  >
    <ScrollView contentContainerStyle={styles.texts}>
      <View style={styles.head}>
        <MirunText style={[textStyles.dialogHeading, styles.heading]} role="heading">
          Cannot send Invite
        </MirunText>
        <MirunBackNavigation visible onPress={onClose} style={styles.close} />
      </View>
      <MirunText style={textStyles.message}>
        This email address has not been invited to VelmoraTV. Please contact an admin at your living community to
        request an invite.
      </MirunText>
      <MirunText style={textStyles.card}>{"Don't have VelmoraTV?"}</MirunText>
      <MirunText style={textStyles.message}>
        {`If you are interested in getting VelmoraTV at your loved one's community, please visit ${envConfig.siteLink} to learn more.`}
      </MirunText>
    </ScrollView>
  </MirunModal>
);

/**
 * The card stops growing at a height of 500, which is why its texts, heading included, sit in a
 * ScrollView: on a narrow screen or with large type the rest can still be reached. `heading` takes
 * the free width of its row and so pushes the closing control to the far edge.
 */
const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 700, maxHeight: 500, backgroundColor: colors.white },
  texts: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center' },
  heading: { flex: 1 },
  close: { minHeight: 0, paddingVertical: 0, paddingRight: 0 },
});
