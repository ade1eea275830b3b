import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { type ClockReading, readingNow } from '@/core/time/clockReading';
import { MirunTimePicker } from '@/ui/dates/MirunTimePicker';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { isTime, reportTimeText } from './report.logic';
import type { SelectedSubs, SendToOption, SendToSelection } from './sendTo.logic';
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
  /** Where the open picker begins. */
  const [picking, setPicking] = useState<ClockReading>();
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
  const pick = () => {
    const now = readingNow();
    setPicking(isTime(reportTime) ? `${now.slice(0, 11)}${reportTime}:00` : now);
  };
  const time = reportTimeText(reportTime);
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          Edit Report Parameters
        </MirunText>
        <View>
          <FieldLabel label="Assist Report Time" required />
          <MirunPressable
            role="button"
            accessibilityLabel={`Assist Report Time, ${time}`}
            onPress={pick}
            style={styles.time}
          >
            <MirunText style={[textStyles.body, styles.fill]}>{time}</MirunText>
            <MirunIcon name="clock-outline" size={48} width={24} height={24} iconColor={colors.gray_2} />
          </MirunPressable>
        </View>
        <SendToScreenV2
          title="Show To"
          sendToOpts={options}
          multiselect
          selectedSubs={stored}
          onSelect={setSelection}
        />
        <View style={styles.buttons}>
          <MirunButton title="Save" onPress={save} />
          <MirunButton title="Cancel" kind="quiet" onPress={cancel} />
        </View>
      </PageColumn>
      <MirunTimePicker
        visible={picking !== undefined}
        timeOnly
        date={picking ?? ''}
        onCancel={() => setPicking(undefined)}
        onDone={({ finalDate }) => {
          setPicking(undefined);
          dispatch(navigationActions.setFacilityPrefs({ reportTime: finalDate.slice(11, 16) }));
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: colors.brownishgrey,
    backgroundColor: colors.white,
  },
  fill: { flex: 1 },
  buttons: { gap: 12 },
});
