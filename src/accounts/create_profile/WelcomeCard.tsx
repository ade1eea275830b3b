import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { MirunModal } from '@/ui/frames/MirunModal';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';

const AFTER_USAGE_MODE = 1000;

/** Thanks who has just installed a TV box, or chosen its usage mode, before the set-up goes on with them. */
export function WelcomeCard() {
  const afterUsageMode = useRouteParams('SET_PROFILE_PIC_SCREEN').ctx === 'intro';
  const installer = useAppSelector(({ user }) => user.primaryAdmin);
  const resident = useAppSelector(({ resident: { residents } }) => residents[0]?.name ?? '');
  const [visible, setVisible] = useState(installer && !afterUsageMode);
  useEffect(() => {
    if (!installer || !afterUsageMode) return undefined;
    const timer = setTimeout(() => setVisible(true), AFTER_USAGE_MODE);
    return () => clearTimeout(timer);
    // Once, when the screen is first shown.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const heading = afterUsageMode ? `Thanks for setting up ${resident}’s Usage Mode.` : 'Good job installing VelmoraTV!';
  const lines = afterUsageMode
    ? [
        'You can change and access information about Usage Modes at any time:',
        'On the app, access Usage Modes from the 3-dots menu in the top right.',
        'On a browser, access Usage Modes from your portrait in the top right.',
        'Next, let’s set up your profile.',
      ]
    : ['Now, let’s set up your profile.'];
  return (
    <MirunModal isVisible={visible} containerStyle={styles.card} accessibilityLabel={heading}>
      <MirunIcon name="check-circle" size={128} width={64} height={64} iconColor={colors.winter_green_5} style={styles.icon} />
      <MirunText style={[textStyles.dialogHeading, styles.centred]} role="heading">{heading}</MirunText>
      {lines.map((line) => <MirunText key={line} style={textStyles.message}>{line}</MirunText>)}
      <MirunButton title="Continue" style={styles.button} onPress={() => setVisible(false)} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  icon: { alignSelf: 'center' },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 8 },
});
