/*
 * Lets a new user create an account with an e-mail address and a password. AppForm holds the typed
 * values and is given the schema to check them; handleSubmit then sends them and either opens
 * VERIFY_EMAIL or shows the reason below the fields. Consent to the terms is kept outside the form
 * and governs the submit button. While the request runs, the screen shows itself as loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { clientApi } from '@/core/api/clientApi';
import { runtime } from '@/core/config/runtime';
import { failureText, SEND_AGAIN } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunCheckbox } from '@/ui/fields/MirunCheckbox';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { email, required } from '../shared/fieldRules.logic';
import { TermsLinks } from '../sign_in/TermsLinks';

/**
 * Length and characters share one text, so the user reads the whole rule whichever part was
 * missed.
 */
const WEAK = 'Password must have minimum 8 characters, at least one number and at least one uppercase letter';
/**
 * The keys must match the names of the fields below. The two lookaheads each search from the
 * start, so digit and capital may stand in either order: "Velmora1" passes, "velmora1" lacks the
 * capital, and "Velmor1" has only 7 characters.
 */
const schema = v.object({
  email: email('Email address'),
  password: v.pipe(required('Password'), v.minLength(8, WEAK), v.regex(/^(?=.*\d)(?=.*[A-Z])/, WEAK)),
  firstName: required('First Name'),
  lastName: required('Last Name'),
  mobileNumber: v.pipe(v.string(), v.regex(runtime.phoneRegExp, 'Phone number is not valid')),
});
/**
 * Supplies the starting values and, through typeof, the type of what handleSubmit receives, so a
 * new field has to be added here as well as in the schema.
 */
const empty = { email: '', password: '', firstName: '', lastName: '', mobileNumber: '' };

/**
 * Used only when the server's answer carries no message of its own.
 */
const NO_REASON = 'We couldn’t create your account. Please check your internet connection and try again.';

export function SignUpScreen() {
  const { busy, cover } = useBusy();
  const [error, setError] = useState('');
  // The consent is not sent with the account; it enables the submit button.
  const [agreed, setAgreed] = useState(false);

  const handleSubmit = async (typed: typeof empty) => {
    // The old reason disappears before the new attempt, so it can't be mistaken for the new
    // answer.
    setError('');
    // Taken before the request starts, because afterwards the user may already be on another page.
    const isHere = rememberPlace();
    // Blanks around the address are dropped once, and the same value then serves as e-mail, as
    // username and as the address on the next page.
    const address = typed.email.trim();
    // The form asks for the password once, so its confirmation is the same value. First and last
    // name are joined by a blank: "Ann" and "Lee" become "Ann Lee".
    const response = await cover(
      clientApi.signUp({
        email: address,
        username: address,
        name: `${typed.firstName} ${typed.lastName}`.trim(),
        password: typed.password,
        password_confirmation: typed.password,
        mobile_number: typed.mobileNumber,
      }),
    );
    // After leaving the page, neither a success nor an error has any effect here, although the
    // account may have been created.
    if (!isHere()) return;
    if (response.ok) navigateTo('VERIFY_EMAIL', { email: address });
    else setError(failureText(response, response.data.message ?? NO_REASON, SEND_AGAIN));
  };

  return (
    <Screen hideHeader loading={busy} style={styles.ground}>
      <PageColumn width="form">
        <Card style={styles.card}>
          <MirunText style={textStyles.dialogHeading} role="heading">
            Create an Account
          </MirunText>
          <AppForm initialValues={empty} validationSchema={schema} onSubmit={handleSubmit}>
            <AppFormField
              name="email"
              placeholder="Email address"
              autoFocus
              inputMode="email"
              autoComplete="email"
              autoCorrect={false}
              autoCapitalize="none"
              clearButtonMode="while-editing"
            />
            <AppFormField
              name="password"
              placeholder="Password"
              secureTextEntry
              autoComplete="new-password"
              autoCapitalize="none"
            />
            <AppFormField name="firstName" placeholder="First Name" autoComplete="given-name" autoCapitalize="none" />
            <AppFormField name="lastName" placeholder="Last Name" autoComplete="family-name" autoCapitalize="none" />
            <AppFormField
              name="mobileNumber"
              placeholder="Mobile Number"
              inputMode="tel"
              autoComplete="tel"
              autoCapitalize="none"
            />
            <ErrorText text={error} />
            <View style={styles.agreement}>
              <MirunCheckbox value={agreed} onValueChange={setAgreed} accessibilityLabel="I agree" />
              <View style={styles.terms}>
                <TermsLinks lead="I agree to Mirun's" />
              </View>
            </View>
            <SubmitButton title="CREATE ACCOUNT" disabled={!agreed} style={styles.button} />
          </AppForm>
          <MirunButton
            title="Sign in"
            kind="link"
            buttonTextStyle={styles.underlined}
            onPress={() => navigateTo('SIGNIN')}
          />
        </Card>
        <MirunImage source={appImages.circle_logo} style={styles.logo} />
      </PageColumn>
    </Screen>
  );
}

/**
 * The flex of terms gives the links the width left beside the checkbox, so that long text wraps
 * there.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: colors.teal },
  card: { gap: 8 },
  agreement: { flexDirection: 'row', gap: 12, marginVertical: 16 },
  terms: { flex: 1 },
  button: { alignSelf: 'stretch' },
  underlined: { textDecorationLine: 'underline' },
  logo: { width: 100, height: 100, alignSelf: 'center' },
});
