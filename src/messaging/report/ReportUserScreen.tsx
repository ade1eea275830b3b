import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { isRelative } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { tell, tellFailure, tellNotSent } from '@/core/dialogs/tell';
import { settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { restartApp } from '@/core/routes/restartApp';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { reports } from './reports';

/** Relatives have a list of their residents, which is refused once they have none. */
async function isRemoved(residentId: Id) {
  const { profile, selectedCommunityId } = getState().user;
  if (!isRelative(profile?.role)) return false;
  const answer = await clientApi.getResidents(selectedCommunityId);
  return answer.ok ? !answer.data.data.some(({ resident }) => sameId(resident.id, residentId)) : answer.status === 403;
}

/** Asks once more before a message or its writer is reported, or the writer is removed. */
export function ReportUserScreen() {
  const navigation = useNavigation();
  const { ctx, name, msgId = '', cntctId = '' } = useRouteParams('REPORT_USER');
  const { busy, cover, close } = useBusy();
  const { id: type, question, warning, heading, button } = reports.find(({ id }) => id === ctx) ?? reports[0]!;
  const removes = type === 'REMOVE_USER';

  const send = async () => {
    // A resident's chat contact begins with their id.
    const residentId = cntctId.split('_')[0]!;
    const sent = await cover(dashboardApi.reportUser({ chat_contact_id: cntctId, chat_message_id: msgId, type }));
    const answer = await cover(settled(sent, async () => removes && isRemoved(residentId)));
    if (!answer.ok) return (removes ? tellFailure : tellNotSent)(answer, answer.data.error || 'Error occurred');
    tell(heading, sent.data.message || 'Request Processed Successfully.');
    if (!removes) return close();
    dispatch(residentActions.removeResident({ id: residentId }));
    restartApp();
  };
  return (
    <Screen dark goBack headerTitle="Report" loading={busy}>
      <PageColumn width="form" style={styles.page}>
        <MirunText role="heading" style={textStyles.person}>
          {name}
        </MirunText>
        <MirunImage source={appImages.warning} style={styles.sign} />
        <MirunText style={[textStyles.message, styles.centred]}>{question}</MirunText>
        {warning ? <MirunText style={[textStyles.strong, styles.centred]}>{warning}</MirunText> : null}
        <MirunButton title={button} kind="danger" onPress={() => void send()} style={styles.first} />
        <MirunButton title="Cancel" kind="quiet" onPress={navigation.goBack} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  sign: { width: 64, height: 64 },
  centred: { textAlign: 'center' },
  first: { marginTop: 8 },
});
