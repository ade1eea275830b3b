/*
 * Shows two closing notices that send the user to their mailbox, one after creating an account and
 * one after an invitation was sent again. Both take the address from the route and only display
 * it; neither sends anything itself. They differ in how they treat a missing address and in where
 * their button leads.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * Stands in for the whole notice when the route carries no address, since the text of
 * VerifyEmailAccount makes no sense without one.
 */
const Unaddressed = () => (
  <BorderScreen>
    <MirunText style={textStyles.message}>email not available in route</MirunText>
  </BorderScreen>
);

export function VerifyEmailAccount() {
  const { email } = useRouteParams('VERIFY_EMAIL');
  // The check comes after the hook, which has to run on every render, and before the text that
  // inserts the address.
  if (!email) return <Unaddressed />;
  return (
    <BorderScreen style={styles.notice}>
      <MirunImage source={appImages.circle_logo} style={styles.circle} />
      <MirunHeading>Verify Your Email Address</MirunHeading>
      <MirunText style={textStyles.message}>
        {`For added security, we now need to verify your email address. We've sent an email to ${email} with a confirmation link.`}
      </MirunText>
      <MirunText style={textStyles.message}>Please click the link in that email to continue.</MirunText>
      <MirunText style={textStyles.message}>
        {"If the email doesn't arrive soon, please check your spam folder."}
      </MirunText>
      <MirunButton
        title="Sign in"
        kind="link"
        buttonTextStyle={styles.underlined}
        onPress={() => navigateTo('SIGNIN')}
      />
    </BorderScreen>
  );
}

export function InviteSentConfirmationScreen() {
  // The address is optional here: with one the sentence ends in "invitation to" and the address,
  // without one simply in "invitation."
  const { email } = useRouteParams('INVITE_SENT_CONFIRMATION');
  // The button goes back to the page that opened this notice, whereas the one in
  // VerifyEmailAccount names SIGNIN as its target, whatever page came before.
  const navigation = useNavigation();
  return (
    <BorderScreen style={styles.notice}>
      <MirunImage source={appImages.logo} style={styles.logo} />
      <MirunHeading>Invite Sent!</MirunHeading>
      <MirunText
        style={textStyles.message}
      >{`We have sent an email invitation${email ? ` to ${email}` : ''}.`}</MirunText>
      <MirunText style={textStyles.message}>
        Click the link in that email to finish creating your VelmoraTV account.
      </MirunText>
      <MirunText style={textStyles.message}>
        {"If you don't receive the email please check your spam folder."}
      </MirunText>
      <MirunButton title="Sign In" onPress={navigation.goBack} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 16 },
  circle: { width: 100, height: 100, alignSelf: 'center' },
  logo: { width: 150, height: 120, alignSelf: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
