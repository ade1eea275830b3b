/*
 * Asks for the user's name as the opening step for those whose name isn't taken from their
 * profile. Both fields live in this component until Continue writes them to the createProfile part
 * of the store; nothing goes to the server here. The names are sent later, together with the alert
 * choices, when the mobile number step is submitted. Logging out instead leaves the store's names
 * untouched by this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { signOut } from '@/core/session/signOut';
import { dispatch } from '@/core/store/access';
import { createProfileActions } from '@/core/store/createProfile';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { LabelledBox } from '../shared/LabelledBox';

const LONGEST = 20;

type NameProps = {
  label: string;
  required?: boolean;
  value: string;
  onChangeText: (text: string) => void;
  autoFocus?: boolean;
};

/**
 * The box takes at most LONGEST characters, so testing for equality is enough: at 19 there is no
 * note, at 20 it appears and explains why typing has stopped.
 */
const NameBox = (props: NameProps) => (
  <View>
    <LabelledBox {...props} clearable maxLength={LONGEST} />
    {props.value.length === LONGEST ? <MirunText style={textStyles.small}>Character limit reached!</MirunText> : null}
  </View>
);

export function SetNameScreen() {
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [leaving, setLeaving] = useState(false);

  // Continue stays disabled until there is a first name. The last name may be empty and is then
  // stored as an empty string.
  const goOn = () => {
    dispatch(createProfileActions.setFirstName(firstName));
    dispatch(createProfileActions.setLastName(lastName));
    navigateTo('SET_PROFILE_PIC_SCREEN');
  };
  const logOut = () => {
    // Stays on from here, as the sign-out isn't awaited.
    setLeaving(true);
    void signOut();
  };

  return (
    <BorderScreen showVersion loading={leaving}>
      <MirunHeading style={styles.heading}>Enter your Name</MirunHeading>
      <View style={styles.names}>
        <NameBox label="First Name" required autoFocus value={firstName} onChangeText={setFirstName} />
        <NameBox label="Last Name" value={lastName} onChangeText={setLastName} />
      </View>
      <MirunButton title="Continue" disabled={!firstName} style={styles.button} onPress={goOn} />
      <MirunButton title="Log Out" kind="link" onPress={logOut} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 24 },
  names: { gap: 8, marginBottom: 24 },
  button: { marginBottom: 12 },
});
