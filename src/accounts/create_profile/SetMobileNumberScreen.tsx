/*
 * Collects an optional mobile number and the choice of alerts, the last input before the profile
 * is saved. The screen itself only checks the length of the number; saving, sending the code and
 * moving on all lie in useSetMobileNumber. Verify and Skip call the same handleSubmit, and an
 * empty string is what tells it that no number was given. The switches are passed to the hook on
 * each render, so a submit uses their current state.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { PageName } from '@/ui/widgets/PageName';

import { LabelledBox } from '../shared/LabelledBox';
import { DIGITS, digitsOf } from './mobileNumber.logic';
import { useSetMobileNumber } from './useSetMobileNumber';

const EMAILS =
  'VelmoraTV sends push notifications for important updates and alerts. If email notifications are enabled, VelmoraTV will also send emails for important updates and alerts such as:• Missed video calls•Features that you have “Notify Me” turned on (for example, Daily Check-Ins, Reminders, Wellness Checks).';

type AlertProps = {
  label: string;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  onInfo?: () => void;
};

/**
 * One switch with its label, which also names it for screen readers. Disabling fades the label,
 * and the info button appears only when there is something to tell.
 */
const Alert = ({ label, value, onChange, disabled, onInfo }: AlertProps) => (
  <View style={styles.alert}>
    <MirunSwitch value={value} toggleSwitch={onChange} disabled={disabled} accessibilityLabel={label} />
    <MirunText style={[textStyles.body, styles.alertLabel, disabled ? styles.disabled : null]}>{label}</MirunText>
    {onInfo ? <InfoButton size={20} label={label} onPress={onInfo} /> : null}
  </View>
);

export function SetMobileNumberScreen() {
  const email = useAppSelector(({ user }) => user.profile?.email);
  // Compared with true, so a missing config or any other value hides the SMS switch.
  const offersSms = useAppSelector(({ user }) => user.appConfig?.notify_sms === true);
  const navigation = useNavigation();
  const { showInfo } = useShowInfo();
  const [number, setNumber] = useState('');
  // Turns true when the field first loses focus and is never reset. A half-typed number therefore
  // isn't called invalid while it is first being entered.
  const [left, setLeft] = useState(false);
  const [sms, setSms] = useState(true);
  const [byEmail, setByEmail] = useState(false);
  // The sms state starts as true. Without the check of offersSms, that true would be saved for
  // users who were never shown the switch.
  const { handleSubmit, loading, error, clearError } = useSetMobileNumber({ sms: offersSms && sms, email: byEmail });
  const complete = number.length === DIGITS;
  // An empty field is no error, since the number may be skipped. Six digits, for example, stay
  // quiet until the field is left, then show this text until the tenth digit is in. It takes the
  // place of a server error when both exist.
  const unfinished = left && number && !complete ? 'Enter valid phone number' : '';

  const change = (typed: string) => {
    // The state holds bare digits, never the typed punctuation: "+1 555-555-0123" has eleven
    // digits, loses the leading 1 and is kept as "5555550123".
    setNumber(digitsOf(typed));
    // A refusal from the server was about the number as it stood before this change.
    clearError();
  };

  return (
    <BorderScreen showVersion loading={loading}>
      <PageName>Mobile Number</PageName>
      <MirunText style={textStyles.label}>Email</MirunText>
      <MirunText style={textStyles.strong}>{email}</MirunText>
      <Alert
        label="Receive email notifications"
        value={byEmail}
        onChange={setByEmail}
        onInfo={() => showInfo(EMAILS)}
      />
      <LabelledBox
        label="Mobile Number"
        value={number}
        onChangeText={change}
        onBlur={() => setLeft(true)}
        error={unfinished || error}
        inputMode="numeric"
        autoComplete="tel-national"
        clearable
        containerStyle={complete ? styles.complete : null}
      />
      <View style={styles.counter}>
        {complete ? <MirunIcon name="check-circle" size={32} width={16} height={20} iconColor={colors.teal} /> : null}
        <MirunText style={textStyles.small}>{`${number.length} of ${DIGITS} digits entered`}</MirunText>
      </View>
      {offersSms ? <Alert label="Receive SMS alerts" value={sms} onChange={setSms} disabled={!complete} /> : null}
      <MirunText style={textStyles.body}>
        Including your mobile number will allow you to use it to sign in to the app.
      </MirunText>
      <View style={styles.buttons}>
        <MirunButton title="Verify mobile number" disabled={!complete} onPress={() => handleSubmit(number)} />
        <MirunButton title="Go Back" kind="quiet" onPress={navigation.goBack} />
        <MirunButton title="Skip mobile number" kind="link" onPress={() => handleSubmit('')} />
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  alert: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 16 },
  alertLabel: { flexShrink: 1 },
  disabled: { opacity: 0.5 },
  complete: { borderColor: colors.teal, borderWidth: 2 },
  counter: { flexDirection: 'row', alignSelf: 'flex-end', gap: 4 },
  buttons: { gap: 12, marginTop: 24 },
});
