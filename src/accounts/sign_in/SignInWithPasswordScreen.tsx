/*
 * Signs in with a password for an address that comes from the route and can't be edited here.
 * Submitting and the reset link both hand that address to `usePasswordSignIn`, and a refusal is
 * shown above the button through `useLoginError`. Whoever would rather have a one-time code is led
 * to the sign-in route.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { loadAppConfig } from '@/core/session/appConfig';
import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { required } from '../shared/fieldRules.logic';
import { clearLoginError } from './authenticate';
import { PasswordField } from './PasswordField';
import { SignInPage } from './SignInPage';
import { useLoginError } from './useLoginError';
import { usePasswordSignIn } from './usePasswordSignIn';

/**
 * Only the password is checked, since the address is no field of this form. Spaces alone give
 * "Password/OTP is a required field".
 */
const schema = v.object({ password: required('Password/OTP') });

/** The password for an address that a link brought along. */
export function SignInWithPasswordScreen() {
  // Falls back to '' when the route has no address; the page then shows none, and signing in or
  // asking for a reset passes on the empty text.
  const { email = '' } = useRouteParams('SIGNIN_PASSWORD');
  const { loading, signIn, updatePassword } = usePasswordSignIn();
  const error = useLoginError();
  // Runs on mount, as this screen can be opened straight from a link. `void` keeps the promise
  // from being returned, because React takes what an effect returns for its clean-up function.
  useEffect(() => void loadAppConfig(), []);

  // The error is cleared before leaving because `SignInScreen`, which the sign-in route may show,
  // reads it from the same hook; a refused password would otherwise still be reported there.
  const requestCode = () => {
    clearLoginError();
    navigateTo('SIGNIN');
  };

  return (
    <SignInPage
      heading="Sign In with Password"
      text="Enter your password below to access your VelmoraTV account."
      loading={loading}
    >
      <AppForm
        initialValues={{ password: '' }}
        validationSchema={schema}
        onSubmit={({ password }) => signIn({ kind: 'password', email, password })}
      >
        <MirunText style={textStyles.label}>Email Address</MirunText>
        <MirunText style={[textStyles.strong, styles.address]}>{email}</MirunText>
        <PasswordField inputLabel="Enter your Password" submitOnEnter />
        <MirunText style={textStyles.body}>
          Forgot Password?{' '}
          <MirunText role="link" style={textStyles.link} onPress={() => void updatePassword(email)}>
            Email me reset instructions
          </MirunText>
        </MirunText>
        <View style={styles.submit}>
          <ErrorText text={error} />
          <SubmitButton title="Sign In" />
        </View>
      </AppForm>
      <MirunText style={textStyles.body}>
        Or,{' '}
        <MirunText role="link" style={textStyles.link} onPress={requestCode}>
          go back to the Sign In screen to request a one-time code
        </MirunText>
      </MirunText>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  address: { marginBottom: 16 },
  submit: { gap: 16, marginTop: 16, marginBottom: 24 },
});
