/*
 * Sorts people by how their loved one subscribes: one button leads to typing an invite code, the
 * other to the instructions. Whether the store holds a user profile shapes the rest of the page.
 * With a profile there is a short greeting and a way to log out; without one the page names the
 * email that has no account and offers the way back.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { signOut } from '@/core/session/signOut';
import { useAppSelector } from '@/core/store/appStore';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { clearLoginError } from '../sign_in/authenticate';

/**
 * Used both inside the sentence and as the text to make bold, so the two have to stay the same
 * string.
 */
const HOW = 'how your loved one has access to VelmoraTV';

/** Asks how the loved one has the service: that decides how the two get connected. */
export function SetupModeSelectScreen() {
  const signedIn = useAppSelector(({ user }) => Boolean(user.profile));
  // Only the page without a profile prints this. A missing connectFlowObj gives an empty string,
  // so the sentence still renders, just without an address.
  const email = useAppSelector(({ navigation }) => navigation.connectFlowObj?.email ?? '');
  const navigation = useNavigation();
  const [loading, setLoading] = useState(false);

  const leave = () => {
    clearLoginError();
    navigation.goBack();
  };
  const logOut = () => {
    // Nothing in this component turns loading off again: the sign-out runs on without being
    // awaited, and the screen stays in its loading state meanwhile.
    setLoading(true);
    void signOut();
  };

  return (
    <BorderScreen showVersion loading={loading}>
      <View style={styles.texts}>
        {signedIn ? (
          <MirunText role="heading" style={textStyles.message}>
            {"Let's connect you with your loved one."}
          </MirunText>
        ) : (
          <>
            <MirunText role="heading" style={textStyles.message}>
              <MirunText type="semibold">{email}</MirunText>
              {' isn’t associated with a VelmoraTV account. '}
            </MirunText>
            <MirunText style={textStyles.message}>
              If this seems like a mistake, please check that the email you entered is correct.
            </MirunText>
          </>
        )}
        <MirunTextV2 style={textStyles.message} toBold={[HOW]}>
          {`If the email is correct, let us know ${HOW} so we can provide the relevant instructions.`}
        </MirunTextV2>
      </View>
      <View style={styles.buttons}>
        <MirunButton title="Direct Subscription" kind="second" onPress={() => navigateTo('SETUP_OTP_INPUT')} />
        <MirunButton title="Community Subscription" kind="second" onPress={() => navigateTo('SETUP_INSTRUCTIONS')} />
        {signedIn ? (
          <MirunButton title="Log Out" kind="link" onPress={logOut} />
        ) : (
          <MirunButton title="Go Back" kind="quiet" onPress={leave} />
        )}
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 16 },
  buttons: { gap: 12, marginTop: 32 },
});
