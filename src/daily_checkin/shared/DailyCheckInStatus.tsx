/*
 * Draws the check-in card: a title row with the state, a notice with a retry button if loading
 * failed, and a list of details. What the details say is decided by cardBlocks from the state, the
 * screen size and whether the card is unfolded; Detail then turns each block into a button, photo,
 * link or line of text. Only the fold and the push help dialog are kept as local state, while the
 * check-in, the notify choice and the loading flag come in as props. These props pass through
 * Detail to Notified, which shows an owner label or a switch.
 */
import { Fragment, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useOpenId } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useMinutes } from '@/core/time/useMinutes';
import { MirunNotifyMe } from '@/ui/fields/MirunNotifyMe';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { icons } from '@/ui/theme/icons';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { IconTile } from '@/ui/widgets/IconTile';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import {
  type Block,
  cardBlocks,
  type CheckInState,
  convertMinutesToHMOverDue,
  groupOf,
  offlineLine,
  type Piece,
} from './checkIn.logic';
import { useIsOffline } from './useIsOffline';

const OWNER = `You are the Daily Check-In Owner.
•You get all Daily Check-In notifications.
•To manage how you receive notifications, go to Manage My Account >>> Notification Settings.
•To change the Daily Check-In Owner, press “View” on the Daily Check-In tile (at the bottom of this screen) and then “Edit.”`;
const NOTIFIED =
  'Sends a notification to your VelmoraTV account when the Daily Check-In is cleared and if Daily Check-In becomes overdue. To manage how you receive notifications, go to Manage My Account >>> Notification Settings.';

interface Props {
  /** Absent while it isn't known. */
  dlyChkInLastExec: CheckInState | undefined;
  /**
   * Goes to the clearing screen as the reminder's id and to the history screen as the check-in's
   * id.
   */
  daily_checkin_id: number;
  /** When the check-in was last answered. */
  last_checkin_date?: string | null;
  /** Undefined while it isn't known. */
  notify: boolean | undefined;
  /**
   * Gets the value the user wants, not just a signal to flip: Notified passes the opposite of
   * notify.
   */
  toggleNotifyMe: (wanted: boolean) => void;
  /** About "offline" or "web_cam". */
  onSupportClick: (ctx: string) => void;
  /**
   * Shows the spinner and disables the notify switch; the other buttons stay usable.
   */
  isLoading?: boolean;
  /** Given when the state, or its latest change, couldn't be loaded. */
  onRetry?: () => void;
}

/** Whether the resident has checked in today. */
export function DailyCheckInStatus(props: Props) {
  const { dlyChkInLastExec, last_checkin_date, isLoading, onRetry } = props;
  // An empty state has no status and lands in group "new", for which the title row says nothing.
  // The More button and the details test dlyChkInLastExec itself, so an unknown state isn't
  // mistaken for a check-in that was just turned on.
  const state = dlyChkInLastExec ?? {};
  const residentId = useOpenId();
  const name = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const offline = useIsOffline(residentId);
  const size = useSizeClass();
  const [expanded, setExpanded] = useState(false);
  // Held by the card and not by Notified: folding the card removes the footer, and an open dialog
  // would vanish with it.
  const [pushHelpOpen, setPushHelpOpen] = useState(false);

  const group = groupOf(state.status);
  const small = size === 'xs' || size === 'sm';
  // Unfolding wins over the screen size. Folded, xs and sm give "compact" and larger sizes
  // "summary".
  const mode = expanded ? 'expanded' : small ? 'compact' : 'summary';
  // Being offline matters only until the check-in is cleared, whereas a camera that is off still
  // earns the badge afterwards. So a cleared check-in with an offline TV has no badge, but one
  // with "web_cam_off" does.
  const needsCare = group === 'overdue' || state.photo_status === 'web_cam_off' || (group !== 'cleared' && offline);
  const blocks = cardBlocks(state, {
    name,
    offline,
    lastCheckIn: last_checkin_date,
    mode,
    phone: size === 'xs',
    small,
  });
  // A folded xs card is "compact", a mode in which cardBlocks leaves out the offline line, so it
  // is put in front here. Unfolded, cardBlocks adds the line itself, and without the test of
  // expanded it could appear twice.
  const shown = size === 'xs' && !expanded && group !== 'cleared' && offline ? [offlineLine, ...blocks] : blocks;
  return (
    <Card style={[styles.card, { borderColor: group === 'overdue' ? colors.magenta_5 : colors.light_ochre_5 }]}>
      <View style={styles.top}>
        <View>
          <IconTile source={icons.check} size={40} />
          {needsCare ? <MirunBadge text="!" size={20} style={styles.badge} /> : null}
        </View>
        <View style={styles.title}>
          <MirunText role="heading" aria-level={2} style={textStyles.strong}>
            Daily Check-In
          </MirunText>
          <Status state={state} />
        </View>
        {isLoading ? <ActivityIndicator color={colors.winter_green_5} accessibilityLabel="Loading" /> : null}
        {dlyChkInLastExec ? (
          <MirunPressable onPress={() => setExpanded(!expanded)} aria-expanded={expanded} style={styles.more}>
            <MirunText style={textStyles.link}>{expanded ? 'Less' : 'More'}</MirunText>
            <MirunImage
              source={expanded ? appImages.collapsed_arrow : appImages.uncollapsed_arrow}
              tintColor={colors.winter_green_5}
              style={styles.arrow}
            />
          </MirunPressable>
        ) : null}
      </View>
      {onRetry ? (
        <View role="alert">
          <MirunText style={textStyles.body}>
            {dlyChkInLastExec
              ? 'This may have changed: the latest status can’t be loaded.'
              : 'The status can’t be loaded.'}
          </MirunText>
          <TextButton title="Try Again" onPress={onRetry} />
        </View>
      ) : null}
      {dlyChkInLastExec && shown.length ? (
        <View style={styles.details}>
          {shown.map((block, index) => (
            <Fragment key={index}>
              <Detail
                {...props}
                state={state}
                block={block}
                residentId={residentId}
                danger={group === 'overdue'}
                onPushAlert={() => setPushHelpOpen(true)}
              />
            </Fragment>
          ))}
        </View>
      ) : null}
      <PushNotificationPermissionDialog visible={pushHelpOpen} onClose={() => setPushHelpOpen(false)} />
    </Card>
  );
}

function Status({ state: { status, last_exec_time_utc } }: { state: CheckInState }) {
  switch (groupOf(status)) {
    case 'pending':
      return <MirunText style={textStyles.small}>Pending...</MirunText>;
    case 'cleared':
      return (
        <MirunText type="semibold" style={[styles.status, styles.cleared]}>
          Cleared
        </MirunText>
      );
    // Without the UTC time of the run there is no moment to count from, so the title row then
    // stays without a state.
    case 'overdue':
      return last_exec_time_utc ? <Overdue since={last_exec_time_utc} /> : null;
    case 'new':
      return null;
  }
}

/**
 * A component of its own, because useMinutes is a hook and can't be called in just one branch of
 * Status. The hook supplies the present moment, to which the overdue time is measured.
 */
const Overdue = ({ since }: { since: string }) => (
  <MirunText type="semibold" style={[styles.status, styles.overdue]}>
    {convertMinutesToHMOverDue(since, useMinutes().toJSDate())}
  </MirunText>
);

/**
 * The card's props plus what DailyCheckInStatus has already worked out. Here state is never
 * undefined, unlike dlyChkInLastExec.
 */
type DetailProps = Props & {
  state: CheckInState;
  block: Block;
  residentId: string;
  danger: boolean;
  onPushAlert: () => void;
};

/**
 * Turns one block into its element. The props not named here stay together as card, because the
 * footer hands them on to Notified as a whole.
 */
function Detail({ state, block, residentId, danger, onPushAlert, ...card }: DetailProps) {
  const { daily_checkin_id, onSupportClick } = card;
  const phone = useSizeClass() === 'xs';
  const thumbnail = state.picture?.thumbnail_url;
  switch (block) {
    case 'separator':
      return <ListItemSeparator />;
    // Clearing is done on another screen. It gets the UTC time of the run shown here, besides the
    // ids, so that it can tell which run is meant. The button has the danger look only while the
    // check-in is overdue.
    case 'clear':
      return (
        <MirunButton
          title="Clear Daily Check-In"
          kind={danger ? 'danger' : 'quiet'}
          onPress={() =>
            navigateTo('RESIDENT_CLEAR_WELLNESS', {
              residentId,
              reminderId: daily_checkin_id,
              type: 'daily_checkin',
              run: state.last_exec_time_utc,
            })
          }
          style={phone ? null : styles.clear}
        />
      );
    // cardBlocks asks for a photo only when there is a thumbnail; testing it again also narrows
    // the type, as uri gets a plain string.
    case 'photo':
      return thumbnail ? (
        <MirunImage source={{ uri: thumbnail }} style={styles.photo} accessibilityLabel="Photo of the check-in" />
      ) : null;
    case 'history':
      return (
        <TextButton
          title="View History >"
          onPress={() =>
            navigateTo('DAILY_CHECKIN_HISTORY_SCREEN', {
              resident_id: residentId,
              photo_ack: state.photo_ack,
              daily_check_in_id: daily_checkin_id,
            })
          }
        />
      );
    case 'footer':
      return (
        <>
          <ListItemSeparator />
          <Notified {...card} owner={state.dci_owner_email} onPushAlert={onPushAlert} />
        </>
      );
    // The named blocks are used up above, so what remains is an object with a line. Its support
    // value both decides whether the link appears and is the topic passed to onSupportClick.
    default: {
      const { support } = block;
      return (
        <View>
          <MirunText style={textStyles.body}>{block.line.map(draw)}</MirunText>
          {support ? <TextButton title="Contact Support" onPress={() => onSupportClick(support)} /> : null}
        </View>
      );
    }
  }
}

/**
 * Plain strings are returned bare and take the style of the text around them. A piece with a look
 * is semibold, and "alert" adds a colour on top.
 */
const draw = (piece: Piece, index: number) =>
  typeof piece === 'string' ? (
    piece
  ) : (
    <MirunText key={index} type="semibold" style={piece.look === 'alert' ? styles.alert : null}>
      {piece.text}
    </MirunText>
  );

/** The owner hears of everything; the others choose. */
function Notified({
  owner,
  notify,
  isLoading,
  toggleNotifyMe,
  onPushAlert,
}: Props & { owner: string | undefined; onPushAlert: () => void }) {
  const { showInfo } = useShowInfo();
  // The test of owner must stay: with neither an owner nor a loaded profile, both sides of the
  // comparison would be undefined and the user would count as the owner.
  const isOwner = useAppSelector(({ user }) => Boolean(owner) && user.profile?.email === owner);
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  if (isOwner) {
    return (
      <View style={styles.owner}>
        <MirunText style={textStyles.body}>Daily Check-In Owner </MirunText>
        <InfoButton size={20} label="the Daily Check-In Owner" onPress={() => showInfo(OWNER)} />
      </View>
    );
  }
  // No switch is drawn while the choice isn't known, since either position would claim something.
  // The new value is derived from notify, not from what the switch reports. The warning is for
  // users who want notifications but have push turned off; a tap on it opens the help dialog of
  // the card.
  return notify === undefined ? null : (
    <MirunNotifyMe
      info_text={NOTIFIED}
      switchValue={notify}
      switchDisabled={isLoading}
      onToggeSwitch={() => toggleNotifyMe(!notify)}
      alert={notify && pushIsOff}
      onAlertPress={onPushAlert}
    />
  );
}

/**
 * The badge hangs 8 points beyond the top right corner of the icon; it is placed relative to the
 * View that holds just the icon, so moving it elsewhere would shift it. The rows "more" and
 * "owner" are at least 44 high to stay easy to tap.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { position: 'absolute', top: -8, right: -8 },
  title: { flex: 1, gap: 2 },
  status: { fontSize: 14, lineHeight: 20 },
  cleared: { color: colors.winter_green_5 },
  overdue: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: colors.magenta_5,
    color: colors.warm_black_1,
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  arrow: { width: 20, height: 20 },
  details: { gap: 12 },
  clear: { alignSelf: 'flex-start' },
  photo: { width: 160, height: 120, borderRadius: 6 },
  alert: { color: colors.remote_3 },
  owner: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
