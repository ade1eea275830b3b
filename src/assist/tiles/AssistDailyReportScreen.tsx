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
import { selectionOf, type SendToOption, type SendToSelection } from './sendTo.logic';
import { SendToScreenV2 } from './SendToScreenV2';

const options: SendToOption[] = [
  { id: 0, name: 'All Admins', value: 'ALL_ADMINS' },
  { id: 1, name: 'All Staff', value: 'ALL_STAFF' },
  { id: 2, name: 'Individuals', value: 'INDIVIDUAL_ADMINS', list: true },
];

const listIn = (text: string) => text.split(',').filter(Boolean);

/** When the daily report about requests is sent, and to whom. The administration around it saves the change. */
export function AssistDailyReportScreen() {
  const { goBack } = useNavigation();
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  const picked = useAppSelector(({ navigation }) => navigation.facilityPrefs?.reportTime);
  const [selection, setSelection] = useState<SendToSelection>();
  const [stored] = useState({
    types: facility?.assist_reportee_types ?? '',
    emails: facility?.assist_reportee_emails?.join() ?? '',
  });
  if (!facility) return null;
  const reportTime = picked ?? facility.assist_report_time;

  const close = (changes: { facility?: typeof facility } = {}) => {
    dispatch(navigationActions.setFacilityPrefs({ ...changes, reportTime: undefined }));
    goBack();
  };
  const save = () => {
    // Before the list of accounts has come, nobody has chosen anything.
    const { send_to = stored.types, subscriber_ids_2 = stored.emails } = selection ?? {};
    // What wasn't changed here may be a colleague's newer choice by now.
    const isChanged = send_to !== stored.types || subscriber_ids_2 !== stored.emails;
    const recipients = isChanged && {
      assist_reportee_types: send_to,
      assist_reportee_emails: subscriber_ids_2.split(','),
    };
    close({ facility: { ...facility, ...recipients, assist_report_time: reportTime } });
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
          selectedSubs={{ parent: listIn(stored.types), individual_admins: listIn(stored.emails) }}
          onSelect={(choice) => setSelection(selectionOf(choice))}
        />
        <View style={styles.buttons}>
          <MirunButton title="Save" onPress={save} />
          <MirunButton title="Cancel" kind="quiet" onPress={() => close()} />
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12 } });
