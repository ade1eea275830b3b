/*
 * Draws the first page of the sign-in: a greeting, a picture above the logo, a slogan and one
 * button that leads to SIGNIN. The height of the window comes from the store, so the picture is
 * measured anew when that height changes. Picture and logo sit in one pressable area, which passes
 * its presses to the environment switch.
 */
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';
import { useHiddenPresses } from '@/ui/widgets/useHiddenPresses';

import { useEnvironmentSwitch } from './useEnvironmentSwitch';

/** What else the page holds on a phone. */
const WORDS_AND_BUTTON = 390;

export function WelcomeScreen() {
  // useHiddenPresses supplies the counting and useEnvironmentSwitch the action; the result is
  // spread onto the pressable below as its props.
  const logoPresses = useEnvironmentSwitch(useHiddenPresses());
  // On short phones the picture gives way to the button.
  const room = useAppSelector(({ layout }) => layout.height) - WORDS_AND_BUTTON;
  // The picture's height is the remaining room, held between 120 and 271: a layout height of 800
  // leaves 410 and gives 271, 600 leaves 210 and gives 210, and 480 leaves 90 and gives 120.
  return (
    <BorderScreen showVersion>
      <View style={styles.greeting}>
        <MirunText style={styles.welcome}>Welcome to</MirunText>
        <PressableWithoutFeedback {...logoPresses} role="none" tabIndex={-1} style={styles.logo}>
          <MirunImage
            source={appImages.welcome}
            style={[styles.picture, { height: Math.max(120, Math.min(room, 271)) }]}
          />
          <MirunImage source={appImages.new_logo} style={styles.name} accessibilityLabel="VelmoraTV" />
        </PressableWithoutFeedback>
        <MirunText style={styles.slogan}>Close to the people you love, right on their TV.</MirunText>
      </View>
      <MirunButton title="Get Started" style={styles.button} onPress={() => navigateTo('SIGNIN')} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  greeting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingBottom: 32 },
  welcome: { ...textStyles.message, fontSize: 20, lineHeight: 28, color: colors.gray_2 },
  logo: { alignItems: 'center', gap: 16 },
  picture: { width: 290, maxWidth: '100%' },
  name: { width: 230, height: 46 },
  slogan: { ...textStyles.message, color: colors.gray_2, textAlign: 'center', maxWidth: 270 },
  button: { minHeight: 56 },
});
