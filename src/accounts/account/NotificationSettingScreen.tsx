/*
 * Shows a card for push notifications and, where the app's configuration offers them, cards with a
 * switch for SMS and email. A switch shows the stored profile overlaid with the change being
 * saved. Pressing it sends that change to the server; success copies the same fields into the
 * session, failure reads the account again, and then the overlay is cleared. Push has no switch
 * here, only a link to the notification settings while it is off.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { permissions } from '@/core/access/permissions';
import { dashboardApi } from '@/core/api/dashboardApi';
import { tellFailure } from '@/core/dialogs/tell';
import { getBrowserInfo } from '@/core/logging/deviceInfo';
import type { profile } from '@/core/records/user';
import { session } from '@/core/session/session';
import { useAppSelector } from '@/core/store/appStore';
import { readablePhone } from '@/core/text/phoneNumber';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { readAccount } from '../shared/readAccount';

/**
 * Goes into all three info texts below, so an edit here shows on every card. It brings its own
 * leading bullet and is therefore put straight after the item before it.
 */
const FEATURES =
  '• Features that you have “Notify Me” turned on (for example, Daily Check-Ins, Reminders, Wellness Checks).• Activity Feed Notifications that you have turned on.';
const PUSH = `To receive important updates and alerts make sure you have push notifications enabled on the device you want to receive VelmoraTV notifications. Push notifications are sent for:• Missed video calls• New messages${FEATURES}• Stay in Touch reminders• Assist requests (community staff only)• Callback requests (community staff only)• and more...`;
/**
 * Shorter than the push list: new messages and Stay in Touch reminders are not named for SMS, nor
 * for email below.
 */
const SMS = `In addition to sending push notifications, VelmoraTV can also send text messages for important updates and alerts. If enabled, SMS notifications are sent for:• Missed video calls${FEATURES}• Assist requests (community staff only)• Callback requests (community staff only)`;
const EMAIL = `In addition to sending push notifications, VelmoraTV can also send emails for important updates and alerts. If enabled, emails are sent for:• Missed video calls${FEATURES}• Assist Requests (community staff only) • Callback Requests (community staff only)`;

interface ChannelProps {
  name: string;
  info: string;
  /** Why the channel doesn't work, or where it reaches the user. */
  text: string | undefined;
  /**
   * Only colours the text. A switch that mustn't be used has to be disabled by the caller, as the
   * SMS card does.
   */
  warning?: boolean;
  /**
   * Sits at the right end of the heading row, while children go below the text.
   */
  control?: ReactNode;
  children?: ReactNode;
}

function Channel({ name, info, text, warning, control, children }: ChannelProps) {
  const { showInfo } = useShowInfo();
  return (
    <Card>
      <View style={styles.head}>
        <MirunText style={textStyles.card} role="heading">
          {name}
        </MirunText>
        <InfoButton size={20} label={name} onPress={() => showInfo(info)} />
        <View style={styles.control}>{control}</View>
      </View>
      <MirunText style={[textStyles.body, warning ? styles.warning : null]}>{text}</MirunText>
      {children}
    </Card>
  );
}

/**
 * A missing profile or an unset field counts as off. The short keys are turned back into the
 * server's field names in handleSubmit, so a new channel needs both places.
 */
const settingsOf = (user: profile | null) => ({
  sms: user?.receive_sms_missed_call ?? false,
  email: user?.receive_email_missed_call ?? false,
});

/** How the user is told of what happens. Every switch is saved at once. */
export function NotificationSettingScreen() {
  const { profile, pushNotificationEnabled: push, appConfig } = useAppSelector(({ user }) => user);
  // Only an exact true offers a channel. Until the configuration is there, both cards are hidden.
  const offered = { sms: appConfig?.notify_sms === true, email: appConfig?.notify_email === true };
  /** What was switched, until the server has answered. */
  const [switched, setSwitched] = useState<Partial<ReturnType<typeof settingsOf>>>({});
  // The order matters: the pending change must come last to win. If the profile has both off and
  // SMS is pressed, switched is { sms: true } and shown becomes sms true, email false, before the
  // server has answered.
  const shown = { ...settingsOf(profile), ...switched };
  const [device, setDevice] = useState('');
  const [loading, setLoading] = useState(false);
  // Asked once on mounting; the name in the push text stays blank until the answer comes. The void
  // keeps the promise from being returned, as React takes an effect's return value for its cleanup
  // function.
  useEffect(() => void getBrowserInfo().then(({ name }) => setDevice(name)), []);
  // Without a number the SMS card warns, and its switch is disabled and shown as off, whatever the
  // profile says. The stored setting isn't changed by that.
  const number = profile?.mobile_number;

  const handleSubmit = async (change: typeof switched) => {
    setSwitched(change);
    setLoading(true);
    // The other switch may have been pressed on another device. What isn't offered is off.
    const { sms, email } = { ...(!offered.sms && { sms: false }), ...(!offered.email && { email: false }), ...change };
    // Tests for undefined rather than truth, since false must be sent to turn a channel off. If
    // both are offered and SMS is switched on, only receive_sms_missed_call goes out. If email
    // isn't offered, the same press also sends receive_email_missed_call as false.
    const fields = {
      ...(sms !== undefined && { receive_sms_missed_call: sms }),
      ...(email !== undefined && { receive_email_missed_call: email }),
    };
    const answer = await dashboardApi.updateUserDetails(fields);
    // The session gets just the fields that were sent, so a success needs no second request. After
    // a failure the profile is read anew, so that the switches fall back to what is stored.
    if (answer.ok) session.updateUser(fields);
    else await readAccount();
    // Must wait until the profile has been brought up to date: cleared earlier, the switch would
    // jump back to its old value for a moment.
    setSwitched({});
    setLoading(false);
    if (!answer.ok) tellFailure(answer, 'Unable to update Notification Settings. Please try again later.');
  };

  return (
    <Screen dark loading={loading} headerTitle="Notification Settings">
      <PageColumn>
        <Channel
          name="Push Notifications"
          info={PUSH}
          warning={!push}
          text={`Push notifications are ${push ? 'enabled' : 'disabled'} on your current device (${device}).`}
        >
          {push ? null : (
            <MirunButton
              title="Allow push notifications"
              kind="link"
              style={styles.link}
              onPress={() => void permissions.openNotificationSettings()}
            />
          )}
        </Channel>
        {offered.sms ? (
          <Channel
            name="SMS"
            info={SMS}
            warning={!number}
            text={
              (number && readablePhone(number)) ||
              'To enable SMS notifications, please provide a mobile phone number on the "Manage My Account" screen.'
            }
            control={
              <MirunSwitch
                accessibilityLabel="SMS"
                value={Boolean(number) && shown.sms}
                disabled={!number}
                toggleSwitch={(sms) => void handleSubmit({ sms })}
              />
            }
          />
        ) : null}
        {offered.email ? (
          <Channel
            name="Email"
            info={EMAIL}
            text={profile?.email}
            control={
              <MirunSwitch
                accessibilityLabel="Email"
                value={shown.email}
                toggleSwitch={(email) => void handleSubmit({ email })}
              />
            }
          />
        ) : null}
      </PageColumn>
    </Screen>
  );
}

/**
 * The control area takes the rest of the row, which pushes the switch to the right edge; on the
 * push card it is simply empty.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  control: { flex: 1, alignItems: 'flex-end' },
  warning: { color: colors.remote_3 },
  link: { alignSelf: 'flex-start', minWidth: 0, paddingHorizontal: 0 },
});
