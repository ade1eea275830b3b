import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { LabelledBox } from '@/accounts/shared/LabelledBox';
import { clientApi } from '@/core/api/clientApi';
import { tellNotSent } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { createProfileActions } from '@/core/store/createProfile';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { saveNickName } from '../shared/changeRecord';
import { ResidentPicture } from '../shared/ResidentPicture';
import { proposedNickName } from './nickName.logic';
import { useFinish } from './useFinish';
import { useSubject } from './useSubject';

/** The user's own name for the resident, shown to them in place of the resident's. */
export function SetNickNameScreen() {
  const { relation, ctx } = useRouteParams('SET_NICK_NAME_SCREEN');
  const subject = useSubject(ctx);
  const { finish, completion } = useFinish(ctx);
  const navigation = useNavigation();
  const [nickName, setNickName] = useState(() => proposedNickName(relation));
  const { busy, cover } = useBusy();

  const save = async () => {
    if (!nickName || !subject) return finish();
    const isHere = rememberPlace();
    const response = await cover(saveNickName(subject.resident.id, nickName));
    if (!response.ok) {
      log.error('The nickname was not saved');
      // The questions count as answered, whatever becomes of the name.
      if (ctx === 'res') void clientApi.profileSetupComplete();
      if (ctx === 'res' && response.data.error) tellNotSent(response, response.data.error);
      else tellNotSent(response, 'Error updating the details. Please try again later.', 'Error');
      return;
    }
    if (ctx !== 'res') dispatch(createProfileActions.setNickName(nickName));
    if (isHere()) finish();
  };

  return (
    <BorderScreen loading={busy}>
      <ResidentPicture resident={subject?.resident ?? null} size={167} />
      <MirunHeading
        style={styles.heading}
      >{`Do you call ${subject?.resident.name ?? ''} by another name? If so, enter it here.`}</MirunHeading>
      <LabelledBox label="Nickname" value={nickName} onChangeText={setNickName} autoCapitalize="words" clearable />
      <MirunText style={textStyles.small}>No nickname? Leave this field blank.</MirunText>
      <MirunButton title="Continue" style={styles.first} onPress={save} />
      <MirunButton title="Go Back" kind="quiet" onPress={navigation.goBack} />
      {completion}
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { textAlign: 'center', marginVertical: 24 },
  first: { marginTop: 24, marginBottom: 12 },
});
