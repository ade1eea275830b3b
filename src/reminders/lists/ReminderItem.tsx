import { memo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { Reminder } from '@/core/records/reminders';
import { useAppSelector } from '@/core/store/appStore';
import { MirunNotifyMe } from '@/ui/fields/MirunNotifyMe';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { rowOf, type RowType, type SectionType } from './list.logic';
import { useReminderItem } from './useReminderItem';

interface Props {
  reminder: Reminder;
  section: SectionType;
  type: RowType;
  notifyMe?: boolean;
  toggleNotifyMe?: (id: number) => void;
}

/** A reminder or wellness check in a list: when it comes, and what can be done with it there. */
export const ReminderItem = memo(function ReminderItem({ reminder, section, type, notifyMe, toggleNotifyMe }: Props) {
  const row = rowOf(reminder, section, type);
  const { running, toggle, startNow, download, edit } = useReminderItem(reminder, type);
  const { showInfo } = useShowInfo();
  const phone = useSizeClass() === 'xs';
  const { disabled = false } = reminder;
  const label = reminder.label ?? '';
  return (
    <Card style={[styles.card, row.expired ? styles.expired : null]}>
      {row.kind ? (
        <MirunText style={[textStyles.small, row.expired ? styles.expiredKind : null]}>{row.kind}</MirunText>
      ) : null}
      <View style={styles.line}>
        <MirunText style={[textStyles.card, styles.grow]}>{label}</MirunText>
        {row.switches && !reminder.uncertain ? (
          <>
            <MirunSwitch value={!disabled} accessibilityLabel={label} toggleSwitch={() => void toggle()} />
            <MirunText style={[textStyles.label, styles.state]}>{disabled ? 'OFF' : 'ON'}</MirunText>
          </>
        ) : null}
      </View>
      <MirunText style={textStyles.body}>{row.time}</MirunText>
      {row.repeat ? <MirunText style={textStyles.body}>{row.repeat}</MirunText> : null}
      <View style={styles.line}>
        <View style={[styles.grow, styles.buttons]}>
          {toggleNotifyMe ? <NotifyMe on={notifyMe ?? false} toggle={() => toggleNotifyMe(reminder.id)} /> : null}
          {row.starts ? (
            <AccessControl permission={{ facility: 'show_wellness_trigger', role: 'show_wellness_trigger' }}>
              <MirunButton
                title="Start Now"
                kind="second"
                type="xsmall"
                style={styles.button}
                buttonTextStyle={styles.words}
                loading={running === 'start'}
                onPress={() => void startNow()}
              />
            </AccessControl>
          ) : null}
          {row.reports ? (
            <MirunButton
              title="Current Status"
              kind="second"
              type="xsmall"
              style={styles.button}
              buttonTextStyle={styles.words}
              loading={running === 'report'}
              onPress={() => void download()}
            />
          ) : null}
        </View>
        {reminder.is_in_dnd ? (
          <MirunIcon
            name="alert"
            size={48}
            width={24}
            height={24}
            iconColor={colors.remote_3}
            accessibilityLabel="Do not disturb"
            onPress={() => showInfo('The notification may not appear due to community DND hours.')}
          />
        ) : null}
        {row.edits ? (
          <MirunPressable style={styles.edit} accessibilityLabel={`Edit ${label}`} onPress={() => void edit()}>
            {phone ? null : <MirunText style={textStyles.link}>Edit</MirunText>}
            {running === 'edit' ? (
              <ActivityIndicator color={colors.winter_green_5} style={styles.opening} />
            ) : (
              <MirunIcon name="chevron-right" size={60} width={30} height={30} iconColor={colors.winter_green_5} />
            )}
          </MirunPressable>
        ) : null}
      </View>
    </Card>
  );
});

function NotifyMe({ on, toggle }: { on: boolean; toggle: () => void }) {
  const blocked = useAppSelector(({ user }) => user.pushNotificationEnabled === false);
  const [explains, setExplains] = useState(false);
  return (
    <>
      <MirunNotifyMe
        switchValue={on}
        onToggeSwitch={toggle}
        info_text="Sends a notification to your VelmoraTV account when the Reminder is sent and acted on."
        alert={blocked && on}
        onAlertPress={() => setExplains(true)}
      />
      <PushNotificationPermissionDialog visible={explains} onClose={() => setExplains(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  expired: { opacity: 0.7 },
  // Readable though the card is faded.
  expiredKind: { color: colors.gray_1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  state: { width: 30 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { width: 'auto', paddingHorizontal: 12 },
  words: { fontSize: 14, lineHeight: 20 },
  edit: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: 44, minHeight: 44 },
  opening: { width: 30 },
});
