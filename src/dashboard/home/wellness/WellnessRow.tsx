import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { Execution } from '@/core/api/residentApi';
import type { Id } from '@/core/records/common';
import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { clockReading, formatReading } from '@/core/time/clockReading';
import { useMinutes } from '@/core/time/useMinutes';
import { MirunNotifyMe } from '@/ui/fields/MirunNotifyMe';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { convertMinutesToHM, pendingSince } from './wellness.logic';

const NOTIFIED =
  'Sends a notification to your Mirun account when the Wellness Check is sent and acted on. To manage how you receive notifications go to Manage Account >>> Notification Settings.';

interface Props {
  check: Reminder;
  lastRun: Execution | undefined;
  staff: boolean;
  residentId: Id;
  residentName: string;
  /** Undefined while it isn't known. */
  notified: boolean | undefined;
  onToggleNotified: () => void;
  onPushAlert: () => void;
}

export function WellnessRow({
  check,
  lastRun,
  staff,
  residentId,
  residentName: name,
  notified,
  onToggleNotified,
  onPushAlert,
}: Props) {
  const { showInfo } = useShowInfo();
  const phone = useSizeClass() === 'xs';
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  const since = staff ? pendingSince(check, lastRun) : undefined;
  const explain = () =>
    showInfo(
      `Staff at the community have set up a daily Wellness Check for ${name} to help them monitor how ${name} is doing.`,
    );
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <MirunText role="heading" style={textStyles.card}>
            Wellness Check
          </MirunText>
          <InfoButton size={20} label="wellness checks" onPress={explain} />
        </View>
        <MirunText style={textStyles.body}>{check.label}</MirunText>
        {since ? (
          <Pending since={since} />
        ) : (
          <MirunText style={styles.state}>{`Next: ${nextTime(check.next_exec_time)}`}</MirunText>
        )}
        {check.notification_receipts && notified !== undefined ? (
          <MirunNotifyMe
            info_text={NOTIFIED}
            switchValue={notified}
            switchTestID={`toggleRem_${check.id}`}
            onToggeSwitch={onToggleNotified}
            alert={notified && pushIsOff}
            onAlertPress={onPushAlert}
          />
        ) : null}
      </View>
      {since ? (
        <AccessControl permission={{ module: 'GlobalWellnessCheck' }}>
          <MirunButton
            title="Clear Wellness Check"
            testID="clearWlnCheckBtn"
            style={phone ? styles.wide : null}
            onPress={() =>
              navigateTo('RESIDENT_CLEAR_WELLNESS', {
                residentId,
                reminderId: check.id,
                type: 'wellness',
                run: lastRun?.last_exec_time_utc,
              })
            }
          />
        </AccessControl>
      ) : null}
    </View>
  );
}

const nextTime = (time: string | null | undefined) =>
  formatReading(clockReading(time), 'MMMM DD, YYYY [at] hh:mm A TZ') || 'NA';

const MINUTE = 60_000;

function Pending({ since }: { since: string }) {
  const minutes = Math.max(0, Math.floor((useMinutes().toMillis() - Date.parse(since)) / MINUTE));
  if (Number.isNaN(minutes)) return null;
  return (
    <MirunText style={styles.state}>
      {'Pending for: '}
      <MirunText type="semibold" style={styles.overdue}>
        {convertMinutesToHM(minutes)}
      </MirunText>
    </MirunText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'space-between', gap: 16 },
  texts: { gap: 4, flexGrow: 1, flexShrink: 1, flexBasis: 240 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  state: { ...textStyles.body, color: colors.gray_2 },
  wide: { flexGrow: 1 },
  overdue: { color: colors.remote_3 },
});
