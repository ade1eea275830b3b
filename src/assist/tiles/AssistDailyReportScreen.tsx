import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { readingNow } from '@/core/time/readingNow';
import { TimeInput } from '@/ui/dates/TimeInput';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { isTime, reportTimeText } from './report.logic';
import { type SelectedSubs, selectionOf, type SendToOption, type SendToSelection } from './sendTo.logic';
import { SendToScreenV2 } from './SendToScreenV2';

const options: SendToOption[] = [
  { id: 0, name: 'All Admins', value: 'ALL_ADMINS' },
  { id: 1, name: 'All Staff', value: 'ALL_STAFF' },
  { id: 2, name: 'Individuals', value: 'INDIVIDUAL_ADMINS', list: true },
];

/** When the daily report about requests is sent, and to whom. The administration around it saves the change. */
export function AssistDailyReportScreen() {
  const { goBack } = useNavigation();
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  const reportTime = useAppSelector(({ navigation }) => navigation.facilityPrefs?.reportTime);
  const [selection, setSelection] = useState<SendToSelection>();
  const [stored] = useState<SelectedSubs>(() => ({
    parent: facility?.assist_reportee_types?.split(',').filter(Boolean),
    individual_admins: facility?.assist_reportee_emails?.filter(Boolean),
  }));
  if (!facility) return null;

  const save = () => {
    const time = reportTime ?? facility.assist_report_time;
    // Before the list of accounts has come, nobody has chosen anything.
    const recipients = selection && {
      assist_reportee_types: selection.send_to,
      assist_reportee_emails: selection.subscriber_ids_2.split(','),
    };
    dispatch(
      navigationActions.setFacilityPrefs({ facility: { ...facility, ...recipients, assist_report_time: time } }),
    );
    goBack();
  };
  const cancel = () => {
    dispatch(navigationActions.setFacilityPrefs({ reportTime: facility.assist_report_time }));
    goBack();
  };
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          Edit Report Parameters
        </MirunText>
        <TimeInput
          label="Assist Report Time"
          value={isTime(reportTime) ? `${readingNow().slice(0, 11)}${reportTime}:00` : undefined}
          onPick={(time) => dispatch(navigationActions.setFacilityPrefs({ reportTime: time.slice(11, 16) }))}
          empty={reportTimeText(undefined)}
        />
        <SendToScreenV2
          title="Show To"
          sendToOpts={options}
          multiselect
          selectedSubs={stored}
          onSelect={(choice) => setSelection(selectionOf(choice))}
        />
        <View style={styles.buttons}>
          <MirunButton title="Save" onPress={save} />
          <MirunButton title="Cancel" kind="quiet" onPress={cancel} />
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12 } });
