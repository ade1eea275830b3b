/*
 * Shows one resident's daily check-in with its switch and times, and leads on to editing it. The
 * record and the actions come from useSummary; this screen draws them and decides which dialog is
 * open. When a switch-off succeeds, feedback becomes 'ask', then 'thank' once the answer is sent,
 * and undefined when the user continues. A resident without a check-in is sent on to the set-up
 * instead.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DailyCheckin } from '@/core/api/residentApi';
import { useOpenRecord } from '@/core/residents/openRecord';
import { routeNames } from '@/core/routes/routeNames';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextLink } from '@/ui/text/MirunTextLink';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { WhatIsIt } from '../set_up/CheckInStep';
import { clock, intervalText, SHORT } from '../shared/checkIn.logic';
import { ThanksForFeedbackDialog, type ThanksTexts } from '../shared/ThanksForFeedbackDialog';
import { FeedbackDialog } from './FeedbackDialog';
import { useSummary } from './useSummary';

const ON_OFF =
  'Toggle the Daily Check-In to “OFF” if you want to pause the Daily Check-In for a period of time or if you want to stop the Daily Check-In altogether.';

/** A daily check-in that is set up: what was chosen, and whether it is on. */
export function DailyCheckInListScreen() {
  // A missing parameter becomes an empty string, so that useSummary gets a string in either case.
  const { resident_id = '' } = useRouteParams('DAILY_CHECKIN_LIST_SCREEN');
  const { dispatch, goBack } = useNavigation();
  const summary = useSummary(resident_id);
  const { texts } = useServerTexts<{ thanks_dialog?: ThanksTexts }>('feedback');
  const { load, feedback, setFeedback } = summary;
  // True once the server has answered with a record that has no id. Data that is still undefined
  // means loading or failed, and must not count as none, or the user would be sent to the set-up
  // before the answer is known.
  const none = load.data !== undefined && load.data.id === undefined;
  // The redirect runs in an effect because navigation must not be dispatched while rendering. It
  // replaces this screen instead of pushing on top of it, so going back from the set-up doesn't
  // land here and redirect again.
  useEffect(() => {
    if (none) dispatch(StackActions.replace(routeNames.DAILY_CHECKIN_START_TIME_SCREEN));
  }, [none, dispatch]);
  return (
    <Screen dark headerTitle="Daily Check-In" loading={summary.saving}>
      <PageColumn width="form">
        {load.data && !none ? (
          <Summary checkIn={load.data} onToggle={summary.toggle} onEdit={summary.edit} />
        ) : (
          <LoadState load={load} failed="The Daily Check-In can’t be loaded." />
        )}
      </PageColumn>
      {feedback === 'ask' ? (
        <FeedbackDialog
          isVisible
          onClose={() => setFeedback(undefined)}
          showSuccessFeedbackDialog={() => setFeedback('thank')}
        />
      ) : null}
      <ThanksForFeedbackDialog
        isVisible={feedback === 'thank'}
        content={texts?.thanks_dialog}
        continueHandler={() => {
          // Resets the dialog state before leaving, so that the thanks dialog isn't still marked
          // as visible while the screen goes away.
          setFeedback(undefined);
          goBack();
        }}
      />
    </Screen>
  );
}

interface Props {
  checkIn: DailyCheckin;
  onToggle: () => void;
  onEdit: () => void;
}

/**
 * Draws the record as it is given and keeps no copy, so the switch moves when useSummary has
 * updated the loaded data, not at the press.
 */
function Summary({ checkIn, onToggle, onEdit }: Props) {
  const { showInfo } = useShowInfo();
  const phone = useSizeClass() === 'xs';
  const name = useOpenRecord()?.name ?? '';
  // A record without the disabled field counts as switched on.
  const on = !checkIn.disabled;
  // The stored start_date is shown unshifted as the alert time, and the start time is derived from
  // it by an offset of minus alert minutes. With 9:00 and an alert of 30, the lines read 8:30 and
  // 9:00. Without an alert the offset is zero and both show the same time.
  const { start_date, alert = 0, photo_ack, alert_frequency } = checkIn;
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <MirunText role="heading" style={[textStyles.card, styles.fill]}>
          {`${name}'s Daily Check-In`}
        </MirunText>
        <MirunTextLink
          onPress={onEdit}
          accessibilityLabel="Edit the Daily Check-In"
          style={[textStyles.link, styles.edit]}
          containerStyle={styles.area}
        >
          {phone ? '>' : 'Edit >'}
        </MirunTextLink>
      </View>
      <View style={styles.switch}>
        <MirunSwitch value={on} toggleSwitch={onToggle} accessibilityLabel="Daily Check-In" />
        <MirunText style={textStyles.strong}>{on ? 'ON' : 'OFF'}</MirunText>
        <InfoButton size={20} label="switching it off" onPress={() => showInfo(ON_OFF)} />
      </View>
      <Line label="Start Time:">{clock(start_date, { format: SHORT, minutes: -alert })}</Line>
      <Line label="Alert Time:">{clock(start_date, { format: SHORT })}</Line>
      <Line label="Take photo:">{photo_ack ? 'ON' : 'OFF'}</Line>
      <Line label="Alert Update Interval:">
        {Number(alert_frequency) ? `Every ${intervalText(Number(alert_frequency))}` : undefined}
      </Line>
      <WhatIsIt />
    </Card>
  );
}

/**
 * Leaves out the whole line, label included, when there is no value. The interval line relies on
 * this: a frequency that is missing, zero or not a number gives undefined there, and the line
 * disappears.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) =>
  children ? (
    <MirunText style={textStyles.body}>
      {label} <MirunText type="semibold">{children}</MirunText>
    </MirunText>
  ) : null;

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  area: { marginVertical: -6 },
  edit: { textAlign: 'right' },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
});
