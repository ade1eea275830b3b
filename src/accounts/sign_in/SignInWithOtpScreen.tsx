/*
 * Takes the one-time code, both for signing in and for verifying a mobile number. The two exported
 * screens differ by a single flag, which goes to `useSignInWithOtp` and also picks the wording.
 * The hook owns the code, the error and the requests, and this file turns them into a page. When
 * `requests` changes, the code cells are mounted afresh.
 */
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunOtpView } from '@/ui/fields/MirunOtpView';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { isEmail, showNumber } from '../shared/address.logic';
import { useSignInWithOtp } from './useSignInWithOtp';

/**
 * Takes a plain string only, so text and variables must be joined before they are passed in.
 */
const Strong = ({ children }: { children: string }) => (
  <MirunText type="semibold" style={styles.strong}>
    {children}
  </MirunText>
);

/**
 * `verifyNumber` is fixed for as long as a screen is mounted, as each exported screen passes a
 * constant.
 */
function CodeEntry({ verifyNumber }: { verifyNumber: boolean }) {
  // `destination` is where the code went. When a number is verified it is shown in groups,
  // '5550123456' as '555-012-3456'; when signing in it is shown as it is.
  const { destination, firstTime, otp, requests, error, loading, changeCode, sendOtp, leave, skip } =
    useSignInWithOtp(verifyNumber);
  // The config may not be loaded or may lack this key; the spam hint then uses an empty text, not
  // the word "undefined".
  const sender = useAppSelector(({ user }) => user.appConfig?.otp_email_sender as string | undefined);
  // One letter is enough to count as e-mail, so a destination of digits and signs gets the mobile
  // phone wording and no spam hint.
  const byEmail = isEmail(destination);
  return (
    <BorderScreen showVersion loading={loading}>
      <MirunHeading style={styles.heading}>
        {verifyNumber
          ? 'Verify Your Mobile Number'
          : `Check your ${byEmail ? 'email' : 'mobile phone'} and enter your code`}
      </MirunHeading>
      <MirunText style={styles.text}>
        {'We sent a one-time code to \n'}
        <Strong>{verifyNumber ? showNumber(destination) : destination}</Strong>
      </MirunText>
      {/* A new code is typed at once: its cells take the cursor. */}
      <MirunOtpView key={requests} otp={otp} onCodeChanged={changeCode} error={Boolean(error)} keyboardType="numeric" />
      <ErrorText text={error} />
      <View style={styles.buttons}>
        <MirunButton title="Resend Code" kind="second" onPress={sendOtp} />
        <MirunButton title="Go Back" kind="quiet" onPress={leave} />
        {firstTime ? <MirunButton title="Skip mobile number" kind="link" onPress={skip} /> : null}
      </View>
      {byEmail && !verifyNumber ? (
        <MirunText style={styles.text}>
          <Strong>{"Didn't receive your code? "}</Strong>
          {`Be sure to check your spam folder for an email from ${sender ?? ''}.`}
        </MirunText>
      ) : null}
    </BorderScreen>
  );
}

/**
 * Used for the SIGNIN_OTP route; its heading names e-mail or mobile phone, depending on the
 * destination.
 */
export const SignInWithOtpScreen = () => <CodeEntry verifyNumber={false} />;
/**
 * Has a fixed heading about the mobile number and never shows the spam hint.
 */
export const VerifyPhoneNumberScreen = () => <CodeEntry verifyNumber />;

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  text: { ...textStyles.body, color: colors.gray_2 },
  strong: { color: colors.gray_1 },
  buttons: { gap: 12, marginTop: 24, marginBottom: 32 },
});
