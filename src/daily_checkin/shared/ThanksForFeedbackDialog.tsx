import { StyleSheet } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { openSupport } from '@/ui/tv/ContactSupport';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

export interface ThanksTexts {
  title?: string;
  texts?: string[];
  button_text?: string;
}

type Props = { isVisible: boolean; content: ThanksTexts | undefined; continueHandler: () => void };

export const ThanksForFeedbackDialog = ({ isVisible, content, continueHandler }: Props) => (
  <MirunModal isVisible={isVisible} containerStyle={styles.box} accessibilityLabel={content?.title}>
    <MirunIcon name="check-circle" size={128} width={64} height={64} iconColor={colors.winter_green_5} style={styles.icon} />
    <MirunText style={[textStyles.dialogHeading, styles.centred]} role="heading">{content?.title}</MirunText>
    {content?.texts?.map((text) => <MirunText key={text} style={textStyles.message}>{text}</MirunText>)}
    <MirunText style={textStyles.message}>
      Having issues? Don’t forget, you can always <MirunText role="link" style={textStyles.link} onPress={openSupport}>Contact Support</MirunText>
    </MirunText>
    <MirunButton title={content?.button_text || 'Continue'} style={styles.button} onPress={continueHandler} />
  </MirunModal>
);

const styles = StyleSheet.create({
  box: { gap: 12 },
  icon: { alignSelf: 'center' },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 12 },
});
