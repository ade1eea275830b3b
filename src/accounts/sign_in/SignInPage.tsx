/*
 * Frames the password screens alike, so that each supplies only its texts and its form. `loading`
 * is passed straight on to the border screen, while `children` follow below the explaining text.
 * The logo doubles as a pressable whose handlers come from two chained hooks.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';
import { useHiddenPresses } from '@/ui/widgets/useHiddenPresses';

import { useEnvironmentSwitch } from './useEnvironmentSwitch';

/** The frame of the password screens: logo, heading and what the screen is for. */
export function SignInPage({
  heading,
  text,
  loading,
  children,
}: {
  heading: string;
  text: string;
  loading: boolean;
  children: ReactNode;
}) {
  // The handlers are spread onto the pressable around the logo. `role` and `tabIndex` stand after
  // them and win: the logo is announced as no button and is skipped when tabbing, though it still
  // takes presses.
  const logoPresses = useEnvironmentSwitch(useHiddenPresses());
  return (
    <BorderScreen showVersion loading={loading}>
      <PressableWithoutFeedback {...logoPresses} role="none" tabIndex={-1} style={styles.logoPress}>
        <MirunImage source={appImages.logo} style={styles.logo} />
      </PressableWithoutFeedback>
      <MirunHeading>{heading}</MirunHeading>
      <MirunText style={[textStyles.body, styles.text]}>{text}</MirunText>
      {children}
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  logoPress: { alignSelf: 'center', marginBottom: 24 },
  logo: { width: 150, height: 120 },
  text: { marginTop: 8, marginBottom: 24 },
});
