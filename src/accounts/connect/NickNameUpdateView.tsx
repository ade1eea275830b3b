import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { residentApi } from '@/core/api/residentApi';
import { ask } from '@/core/dialogs/ask';
import { tellNotSent } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useAppSelector } from '@/core/store/appStore';
import { ResidentPicture } from '@/residents/shared/ResidentPicture';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { LabelledBox } from '../shared/LabelledBox';
import { finishConnecting } from './finishConnecting';

/** The user's own name for the resident they were just connected with. */
export function NickNameUpdateView() {
  const resident = useAppSelector(({ navigation }) => navigation.connectResident);
  const [nickName, setNickName] = useState('');
  const { busy, cover } = useBusy();
  const name = resident?.name ?? '';

  const residentNickNameUpdate = async () => {
    if (!nickName) return finishConnecting();
    const isHere = rememberPlace();
    const request = residentApi.updateResidentNickName({ resident_id: resident?.id ?? '', nick_name: nickName });
    const saved = await cover(request);
    if (!saved.ok) {
      log.error('Error in residentNickNameUpdate');
      return tellNotSent(saved, 'Error updating the details. Please try again later.');
    }
    log.debug('Successfully updated Nick Name.');
    const answer = await ask({
      version: 2,
      id: 'nickNameUpdated',
      heading: "You're Connected!",
      body: ["You've been added to your loved one's Contacts. We'll let them know."],
      submitTxt: 'Continue',
    });
    if (answer && isHere()) finishConnecting();
  };

  return (
    <View style={styles.view}>
      <ResidentPicture resident={resident} size={120} />
      <MirunText style={textStyles.message}>{`${name} has been added to your contacts. `}</MirunText>
      <MirunText style={textStyles.message}>{`If you call ${name} by another name, please enter it here. `}</MirunText>
      <LabelledBox
        label={`${name}'s Nickname`}
        required
        placeholder={name}
        onChangeText={setNickName}
        autoCapitalize="words"
      />
      <MirunButton title="Continue" loading={busy} onPress={residentNickNameUpdate} />
    </View>
  );
}

const styles = StyleSheet.create({ view: { gap: 16 } });
