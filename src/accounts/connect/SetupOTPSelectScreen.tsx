/*
 * Takes the invite code and looks up its resident as soon as the sixth character is in; there is
 * no submit button. The code and the resident found are put into the navigation part of the store,
 * where the confirming screen and its connect step read them. Nothing is linked yet. A refusal
 * stays on this page as an error under the boxes.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { residentApi } from '@/core/api/residentApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunOtpView } from '@/ui/fields/MirunOtpView';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { cleanCode, CODE_LENGTH } from './inviteCode.logic';
import { NoCodeYet } from './NoCodeYet';
import { residentOf } from './refusal';

/** Finds out whose invite code it is; the next screen connects. */
export function SetupOTPSelectScreen() {
  const navigation = useNavigation();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const { busy, cover } = useBusy();

  const lookUp = async (connectCode: string) => {
    const isHere = rememberPlace();
    const response = await cover(residentApi.fromConnectCode(connectCode));
    // An answer that arrives after the user has moved on is dropped, so it can neither change the
    // store nor pull them to another screen.
    if (!isHere()) return;
    // Spreading the old object keeps the email that was stored there earlier; useConnectAndCreate
    // needs both values from it.
    if (response.ok)
      dispatch(navigationActions.setConnectFlowObj({ ...getState().navigation.connectFlowObj, connectCode }));
    const found = residentOf(response);
    // An ok answer can still end here, because residentOf refuses a resident without a name.
    if ('error' in found) return setError(found.error);
    setError('');
    dispatch(navigationActions.setConnectResident(found.resident));
    navigateTo('SETUP_PROFILE_LITE');
  };

  const change = (typed: string) => {
    const next = cleanCode(typed);
    setCode(next);
    // Comparing with the old code prevents a second request when the cleaned text is unchanged.
    // For example "ab-12c3" becomes "AB12C3" and is looked up; a dash typed after it is stripped,
    // next equals code, and nothing is sent.
    if (next !== code && next.length === CODE_LENGTH) void lookUp(next);
  };

  return (
    <BorderScreen showVersion loading={busy}>
      <MirunText role="heading" style={styles.heading}>
        Please enter your loved one’s six-digit
        <MirunText type="semibold" style={styles.strong}>
          {' '}
          VelmoraTV Invite Code.
        </MirunText>
      </MirunText>
      <MirunOtpView otp={code} onCodeChanged={change} error={Boolean(error)} />
      <ErrorText text={error} />
      <View style={styles.rest}>
        <NoCodeYet />
        <MirunButton title="Go Back" kind="quiet" onPress={navigation.goBack} />
      </View>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { ...textStyles.body, fontSize: 20, lineHeight: 28, color: colors.gray_2 },
  strong: { color: colors.heading },
  rest: { gap: 24, marginTop: 24 },
});
