import { ScrollView, StyleSheet, View } from 'react-native';

import { MirunModal } from '../frames/MirunModal';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = { isVisible?: boolean; resName: string; roomName: string; onClose: () => void };

/** Tells how to switch a smart plug back on. */
export function SmartPlugOffDialog({ isVisible, resName, roomName, onClose }: Props) {
  const height = useSizeClass() === 'xs' ? 163 : 250;
  return (
    <MirunModal isVisible={isVisible} onBackdropPress={onClose} accessibilityLabel="The smart plug was turned off.">
      <ScrollView contentContainerStyle={styles.content}>
        <MirunImage source={appImages.error_warning_line} style={styles.sign} />
        <MirunText accessibilityRole="header" style={[textStyles.dialogHeading, styles.centred]}>The smart plug was turned off.</MirunText>
        <MirunText style={textStyles.message}>{`It looks like ${resName}'s ${roomName} smart plug was turned off.`}</MirunText>
        <MirunText style={[textStyles.message, styles.strong]} type="semibold">The TV can’t be turned on until the smart plug is turned back on.</MirunText>
        <View style={[styles.frame, { height }]}>
          <MirunImage source={appImages.smartplug_off} accessibilityLabel="The power button on the side of the smart plug" style={styles.picture} />
        </View>
        <MirunText style={textStyles.message}>
          To turn the smart plug back on, click the power button on the side. You’ll know the smart plug is on when the LED is illuminated.
        </MirunText>
      </ScrollView>
      <MirunButton title="OK" style={styles.button} onPress={onClose} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  sign: { width: 64, height: 64, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  strong: { fontFamily: undefined },
  frame: { width: '100%', borderRadius: 20, backgroundColor: colors.white, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  button: { width: '100%', marginTop: 24 },
});
