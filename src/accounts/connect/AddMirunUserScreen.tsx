import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { messageService } from '@/core/bus/messageService';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunOtpView } from '@/ui/fields/MirunOtpView';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { CommunityTexts, useCommunityTexts } from './CommunityTexts';
import { connectResident } from './connectResident';
import { cleanCode, CODE_LENGTH } from './inviteCode.logic';
import { NoCodeYet } from './NoCodeYet';

/** Connects a further resident to the signed-in user's account. */
export function AddMirunUserScreen() {
  const texts = useCommunityTexts();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const { busy, cover } = useBusy();

  const change = (typed: string) => {
    setCode(cleanCode(typed));
    setError('');
  };

  const residentConnect = async () => {
    const isHere = rememberPlace();
    const found = await cover(connectResident(code));
    if ('error' in found) return setError(found.error);
    setError('');
    // The resident is connected by now, even if the user has left the set-up.
    messageService.send({ type: 'ADD_VTV_USER' });
    if (!isHere()) return;
    dispatch(navigationActions.setConnectResident(found.resident));
    navigateTo('ACCOUNT_USER_NICKNAME');
  };

  return (
    <Screen dark loading={busy || !texts} headerTitle="Add VelmoraTV User">
      <PageColumn width="form">
        <Card>
          <MirunText style={textStyles.card} role="heading">
            Direct Subscription
          </MirunText>
          <MirunText style={[textStyles.body, styles.text]}>
            If your loved one has access to VelmoraTV independent of a senior living community, please enter their
            VelmoraTV Invite Code below.
          </MirunText>
          <MirunOtpView otp={code} onCodeChanged={change} error={Boolean(error)} />
          <ErrorText text={error} />
          <View style={styles.actions}>
            <MirunButton title="Connect" disabled={code.length !== CODE_LENGTH} onPress={residentConnect} />
            <NoCodeYet />
          </View>
        </Card>
        <Card>
          <MirunText style={[textStyles.card, styles.title]} role="heading">
            Community Subscription
          </MirunText>
          <CommunityTexts texts={texts} />
        </Card>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 8 },
  title: { marginBottom: 8 },
  actions: { gap: 16, marginTop: 16 },
});
