/*
 * Collects an address and a password, then lets `usePasswordSignIn` do the work. The form checks
 * both fields before `handleSubmit` picks the kind of credential. Resetting the password and
 * sending the invite again go past that check, because they need the address alone. A refused
 * sign-in comes back through `useLoginError`, a missing invitation through `notInvited`, which
 * opens the dialog.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { email, required } from '../shared/fieldRules.logic';
import { ErrorModal } from './ErrorModal';
import { PasswordField } from './PasswordField';
import { SignInPage } from './SignInPage';
import { useLoginError } from './useLoginError';
import { usePasswordSignIn } from './usePasswordSignIn';

/**
 * Blank input, or nothing but spaces, counts as missing in both fields; the address must also
 * match `EMAIL`.
 */
const schema = v.object({ email: email('Email'), password: required('Password') });
/**
 * Exactly six digits and nothing else: '123456' is sent as a code, while '12345' and '12345a' are
 * sent as passwords.
 */
const isCode = (password: string) => /^\d{6}$/.test(password);

/** Signs in with e-mail address and password; a six-digit password is a one-time code. */
export function SignInScreen() {
  const { loading, signIn, updatePassword, resendConfirmation, notInvited, closeNotInvited } = usePasswordSignIn();
  const error = useLoginError();
  // A copy of the address outside the form, for the two buttons that don't submit it. It is ''
  // until something is typed, and may be half an address, since no rule has been applied to it.
  const [typedEmail, setTypedEmail] = useState('');

  // Trims the address itself, since validation may accept one with spaces around it. The password
  // is passed on exactly as it was received, because spaces can belong to it.
  const handleSubmit = ({ email: typed, password }: { email: string; password: string }) => {
    const address = typed.trim();
    return signIn(
      isCode(password)
        ? { kind: 'otp', type: 'email', value: address, otp: password }
        : { kind: 'password', email: address, password },
    );
  };

  return (
    <SignInPage heading="Sign In" text="Sign in to access your VelmoraTV account" loading={loading}>
      <AppForm initialValues={{ email: '', password: '' }} validationSchema={schema} onSubmit={handleSubmit}>
        <AppFormField
          name="email"
          inputLabel="Email Address"
          placeholder="Email Address"
          autoFocus
          autoCorrect={false}
          autoCapitalize="none"
          inputMode="email"
          autoComplete="email"
          clearButtonMode="while-editing"
          onChangeText={(text) => setTypedEmail(text.trim())}
        />
        <PasswordField inputLabel="Password" />
        <MirunButton
          title="Forgot Password?"
          kind="link"
          style={styles.link}
          onPress={() => updatePassword(typedEmail)}
        />
        <ErrorText text={error} />
        <View style={styles.buttons}>
          <SubmitButton title="Sign In" />
          <MirunButton
            title="Re-send My Invite"
            color="darkgreen"
            txtColor="white"
            onPress={() => resendConfirmation(typedEmail)}
          />
        </View>
      </AppForm>
      <MirunText style={textStyles.body}>
        Before you can sign in for first time you must have completed account setup using the link provided in your
        Connect Invitation. Lost your invite? Enter your email above and tap re-send invite.
      </MirunText>
      <ErrorModal visible={notInvited} onClose={closeNotInvited} />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', minWidth: 0, minHeight: 44, paddingHorizontal: 0 },
  buttons: { gap: 12, marginTop: 16, marginBottom: 24 },
});
