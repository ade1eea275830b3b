import { StyleSheet, View } from 'react-native';

import { NoticeDialog } from '../popups/NoticeDialog';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = { isVisible?: boolean; resName: string; roomName: string; onClose: () => void };

/** Tells how to switch a smart plug back on. */
export function SmartPlugOffDialog({ isVisible = false, resName, roomName, onClose }: Props) {
  const height = useSizeClass() === 'xs' ? 163 : 250;
  return (
    <NoticeDialog
      isVisible={isVisible}
      picture="error_warning_line"
      heading="The smart plug was turned off."
      paragraphs={[`It looks like ${resName}'s ${roomName} smart plug was turned off.`]}
      buttons={[{ title: 'OK', onPress: onClose }]}
      onClose={onClose}
    >
      <MirunText style={styles.strong}>The TV can’t be turned on until the smart plug is turned back on.</MirunText>
      <View style={[styles.frame, { height }]}>
        <MirunImage
          source={appImages.smartplug_off}
          accessibilityLabel="The power button on the side of the smart plug"
          style={styles.picture}
        />
      </View>
      <MirunText style={textStyles.message}>
        To turn the smart plug back on, click the power button on the side. You’ll know the smart plug is on when the
        LED is illuminated.
      </MirunText>
    </NoticeDialog>
  );
}

const styles = StyleSheet.create({
  strong: { ...textStyles.card, color: colors.old_gray_1 },
  frame: { width: '100%', borderRadius: 20, backgroundColor: colors.white, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
