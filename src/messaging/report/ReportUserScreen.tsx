import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { tell, tellError } from '@/core/dialogs/tell';
import { restartApp } from '@/core/routes/restartApp';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { reports } from './reports';

/** Asks once more before a message or its writer is reported, or the writer is removed. */
export function ReportUserScreen() {
  const { goBack } = useNavigation();
  const { ctx, name, msgId = '', cntctId = '' } = useRouteParams('REPORT_USER');
  const [loading, setLoading] = useState(false);
  const { id: type, question, warning, heading, button } = reports.find(({ id }) => id === ctx) ?? reports[0]!;
  const removes = type === 'REMOVE_USER';

  const send = async () => {
    setLoading(true);
    const answer = await dashboardApi.reportUser({ chat_contact_id: cntctId, chat_message_id: msgId, type });
    setLoading(false);
    if (!answer.ok) return tellError(answer.data.error || 'Error occurred');
    tell(heading, answer.data.message || 'Request Processed Successfully.');
    if (!removes) return goBack();
    // A resident's chat contact begins with their id.
    dispatch(residentActions.removeResident({ id: cntctId.split('_')[0]! }));
    restartApp();
  };
  return (
    <Screen dark goBack headerTitle="Report" loading={loading}>
      <PageColumn width="form" style={styles.page}>
        <MirunText role="heading" style={textStyles.person}>
          {name}
        </MirunText>
        <MirunImage source={appImages.warning} style={styles.sign} />
        <MirunText style={[textStyles.message, styles.centred]}>{question}</MirunText>
        {warning ? <MirunText style={[textStyles.strong, styles.centred]}>{warning}</MirunText> : null}
        <MirunButton title={button} kind="danger" onPress={() => void send()} style={styles.first} />
        <MirunButton title="Cancel" kind="quiet" onPress={goBack} />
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
