import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EMAIL } from '@/accounts/shared/address.logic';
import { selectedCommunity } from '@/core/api/request';
import { ask } from '@/core/dialogs/ask';
import { failureText } from '@/core/dialogs/tell';
import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

interface Props {
  send: (email: string) => Promise<ServerResponse<{ message?: string }>>;
  /** Has the lists of accounts load anew, also when nobody knows whether the invitation was sent. */
  announce: (community: Id) => void;
  /** After the success was read. */
  leave: () => void;
  /** Why it failed, when the server doesn't say. */
  failure: string;
  /** The name of the list in which a sent invitation shows. */
  list?: string;
  /** The heading of the success, by what the server answered. */
  headingOf?: (message: string) => string;
  onBusy: (busy: boolean) => void;
  /** Between the address and the button. */
  children?: ReactNode;
  /** To the step before this one. */
  onBack?: () => void;
}

const sentHeading = (message: string) => (message.includes('already') ? 'Invite Resent' : 'Invite Sent');

/** Invites a person by e-mail. */
export function InviteForm({
  send,
  announce,
  leave,
  failure,
  list = 'contacts',
  headingOf = sentHeading,
  onBusy,
  children,
  onBack,
}: Props) {
  const [email, setEmail] = useState('');
  const [error, setError] = useState('');
  /** The error is about the address. */
  const [wrong, setWrong] = useState(false);
  const valid = EMAIL.test(email);

  const change = (text: string) => {
    setEmail(text);
    setWrong(!EMAIL.test(text));
    setError(EMAIL.test(text) ? '' : 'Please enter a valid email');
  };
  const submit = async () => {
    if (!valid) return;
    setError('');
    setWrong(false);
    onBusy(true);
    const community = selectedCommunity();
    const answer = await send(email);
    onBusy(false);
    if (answer.ok || isUncertain(answer)) announce(community);
    if (!answer.ok) {
      setWrong(!isUncertain(answer));
      const advice = `It may have been sent. Please look at the list of ${list} before you send it again.`;
      return setError(failureText(answer, answer.data.error ?? failure, advice));
    }
    const { message = '' } = answer.data;
    await ask({ version: 2, heading: headingOf(message), body: [message], submitTxt: 'Continue' });
    leave();
  };

  return (
    <>
      <View>
        <FieldLabel label="Email" required />
        <MirunTextbox
          value={email}
          onChangeText={change}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          accessibilityLabel="Email"
          aria-invalid={wrong}
          containerStyle={[styles.box, wrong ? styles.wrong : null]}
        />
        {error ? (
          <ErrorText text={error} />
        ) : (
          <MirunText style={textStyles.small}>Instructions will be sent to this email.</MirunText>
        )}
      </View>
      {children}
      <View style={styles.buttons}>
        {onBack ? <MirunButton title="Back" kind="quiet" onPress={onBack} style={styles.button} /> : null}
        <MirunButton title="Send Invite" disabled={!valid} onPress={() => void submit()} style={styles.button} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 0, marginTop: 0, marginBottom: 8 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, minWidth: 0 },
  wrong: { borderWidth: 2, borderColor: colors.magenta_5 },
});
