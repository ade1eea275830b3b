/*
 * Takes an e-mail address or a verified mobile number and asks for a one-time code to be sent
 * there. All state lives in `useSignInV4`: this component shows the text, reports edits through
 * `change` and starts the request with `sendOtp`. The hint about mobile numbers gives way to the
 * error, so the two never show together.
 */
import { StyleSheet, View } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { LabelledBox } from '../shared/LabelledBox';
import { TermsLinks } from './TermsLinks';
import { useSignInV4 } from './useSignInV4';

/** Asks for the address to which the one-time code goes. */
export function SignInV4() {
  // `ready` only disables the Continue button. Submitting from the keyboard calls `sendOtp`
  // directly, so a condition kept in `ready` alone does not hold for that path.
  const { typed, change, sendOtp, ready, loading, error } = useSignInV4();
  return (
    <BorderScreen showVersion loading={loading}>
      <MirunHeading style={styles.heading}>{'Please enter your email '}</MirunHeading>
      <LabelledBox
        label="Email"
        required
        value={typed}
        onChangeText={change}
        onSubmitEditing={sendOtp}
        clearable
        autoFocus
        autoComplete="username"
        inputMode="email"
        error={error}
      />
      {error ? null : (
        <MirunTextV2 style={styles.hint} toBold={['mobile phone number']}>
          If you have a verified mobile phone number, you can enter it here in place of your email.
        </MirunTextV2>
      )}
      <View style={styles.actions}>
        <MirunButton title="Continue" disabled={!ready} onPress={sendOtp} />
        <TermsLinks lead="By continuing, you agree to our" />
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 24 },
  hint: { ...textStyles.body, color: colors.gray_2 },
  actions: { marginTop: 24, gap: 24 },
});
