/*
 * Works out what the check-in card has to say, without drawing anything. latestState merges a
 * check-in with its newest run, and groupOf reduces the run's status to one of four groups. On
 * that group depend both isOutdated, which tells when a state can no longer hold, and cardBlocks,
 * which lists the parts of the card in order. The run's time is the time of the alert, and the
 * start is found by going back the minutes in alert.
 */
import type { DateTime } from 'luxon';

import type { DailyCheckin, Execution } from '@/core/api/residentApi';
import { camMsgs } from '@/core/config/options';
import { addToReading, clockReading, formatReading } from '@/core/time/clockReading';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { DateLib } from '@/core/time/dates';

/** How the check-in of today stands: its newest run, with what the check-in itself says. */
export type CheckInState = Partial<Execution> &
  Pick<DailyCheckin, 'alert' | 'photo_ack' | 'created_by_name' | 'dci_owner_email'> & { previous_exec_status?: string };

/**
 * The runs must come newest first; those after the second are ignored. The order of the fields
 * matters: the run is spread over the check-in, so its own next_exec_time wins, and
 * previous_exec_status comes last so that the run can't replace it. Without runs the status stays
 * undefined and the state counts as "new".
 */
export const latestState = (checkIn: DailyCheckin, [newest, before]: readonly Execution[]): CheckInState => ({
  next_exec_time: checkIn.next_exec_time ?? undefined,
  alert: checkIn.alert,
  photo_ack: checkIn.photo_ack,
  created_by_name: checkIn.created_by_name,
  dci_owner_email: checkIn.primary_admin_email,
  ...newest,
  previous_exec_status: before?.status,
});

type CheckInGroup = 'pending' | 'cleared' | 'overdue' | 'new';

const groups: Readonly<Record<string, CheckInGroup>> = {
  FIRST_ALERT_NOTIFIED: 'pending',
  FIRST_ALERT_ACKNOWLEDGED: 'pending',
  RESIDENT_ACKNOWLEDGED: 'cleared',
  ADMIN_ACKNOWLEDGED: 'cleared',
  NOTIFIED: 'overdue',
  ACKNOWLEDGED: 'overdue',
};
/**
 * A status that isn't listed counts as "new", just like none at all, so a further status has to be
 * entered above before the card can treat it as anything else.
 */
export const groupOf = (status: string | undefined): CheckInGroup => groups[status ?? ''] ?? 'new';

/** Past its alert time nothing is pending, and past the next start no earlier answer counts: the state must have changed. */
export function isOutdated(state: CheckInState, now: DateTime) {
  // While pending, the limit is the alert time of the current run. In the other groups it is the
  // start of the next one: with next_exec_time at 10:00 and an alert of 120, the state is outdated
  // after 08:00. Without a time to compare, it is never outdated.
  const pending = groupOf(state.status) === 'pending';
  const alertTime = clockReading(pending ? state.last_exec_time : state.next_exec_time);
  return (
    alertTime !== undefined && now > getTimeInTimeZone(alertTime).minus({ minutes: pending ? 0 : (state.alert ?? 0) })
  );
}

/** The empty parts leave their blanks behind. */
export function convertMinutesToHMOverDue(since: string, now = new Date()) {
  // A device clock that runs behind would give a negative difference, so the result stops at 0.
  // For 125 minutes the hours are 2 and the rest is 5, giving "2 hrs  5 mins  overdue".
  const minutes = Math.max(0, DateLib(now).diff(since, 'minute'));
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  const hoursPart = hours ? `${hours} ${hours > 1 ? 'hrs' : 'hr'} ` : '';
  const minutesPart = rest ? `${rest} ${rest > 1 ? 'mins' : 'min'} ` : '';
  return `${hoursPart} ${minutesPart} overdue`;
}

/** How often contacts are told again. The empty parts leave their blanks behind here, too. */
export function intervalText(minutes: number) {
  if (minutes < 60) return `${minutes} minutes`;
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  // 90 minutes give "1 hour  30 minutes " with two blanks in the middle and one at the end.
  return `${hours} ${hours > 1 ? 'hours' : 'hour'}  ${rest ? `${rest} ${rest > 1 ? 'minutes' : 'minute'} ` : ''}`;
}

/**
 * The name in cleared_by counts only for an administrator's answer; in the other cases, and when
 * that name is missing, the resident's is used.
 */
export const clearedBy = ({ status, cleared_by }: CheckInState, residentName: string) =>
  (status === 'ADMIN_ACKNOWLEDGED' && cleared_by?.name) || residentName;

const LONG = 'hh:mm A TZ, MMM DD';
export const SHORT = 'hh:mm A TZ';

/** A wall-clock time of the community; undefined without one. */
export function clock(time: string | null | undefined, { format = LONG, minutes = 0, days = 0 } = {}) {
  // Shifts are made on the reading before it is formatted, and negative ones go back: 10:00 with
  // minutes of -120 becomes 08:00. Callers rely on undefined for a missing time to leave out the
  // whole line.
  const reading = clockReading(time);
  return reading && formatReading(addToReading(addToReading(reading, minutes, 'minute'), days, 'day'), format);
}

export type Piece = string | { text: string; look: 'strong' | 'alert' };

/** What the card says below its title, from top to bottom. */
export type Block =
  | { line: readonly Piece[]; support?: 'offline' | 'web_cam' }
  | 'separator'
  | 'clear'
  | 'photo'
  | 'history'
  | 'footer';

interface Around {
  name: string;
  offline: boolean;
  /** When the check-in was last answered. */
  lastCheckIn: string | null | undefined;
  /** "compact" and "summary" stand for the folded card on small and large screens. */
  mode: 'compact' | 'summary' | 'expanded';
  /**
   * Set for xs alone, while small covers xs and sm.
   */
  phone: boolean;
  small: boolean;
}

const strong = (text: string): Piece => ({ text, look: 'strong' });
const alert = (text: string): Piece => ({ text, look: 'alert' });
/**
 * Gives a list with one block instead of the block itself, so that present and absent lines can be
 * spread into the result in the same way.
 */
const line = (...pieces: Piece[]): Block[] => [{ line: pieces }];
/** Without its time a line would say nothing, or something wrong. */
const timed = (time: string | undefined, say: (time: string) => Piece[]): Block[] => (time ? line(...say(time)) : []);

/**
 * Exported because DailyCheckInStatus puts this line on a folded xs card itself.
 */
export const offlineLine: Block = {
  line: ['VelmoraTV control center is offline. Checking in from the TV is not possible.'],
  support: 'offline',
};

export function cardBlocks(state: CheckInState, around: Around): Block[] {
  const { name, offline, mode, phone } = around;
  const expanded = mode === 'expanded';
  const alertTime = clock(state.last_exec_time);
  // Without an alert value the start falls together with the alert time.
  const start = clock(state.last_exec_time, { minutes: -(state.alert ?? 0) });
  const nextStart = timed(clock(state.next_exec_time, { minutes: -(state.alert ?? 0) }), (time) => [
    'Next check-in starts: ',
    strong(time),
  ]);
  const lastCheckIn = timed(clock(around.lastCheckIn), (time) => ['Last check-in: ', strong(time)]);
  const alertStarted = timed(alertTime, (time) => ['Alert Started: ', strong(time)]);
  // Any earlier status outside "cleared" counts as expired, even one that was still pending.
  // Without an earlier run there is nothing to expire.
  const hasExpired = Boolean(state.previous_exec_status) && groupOf(state.previous_exec_status) !== 'cleared';
  // The state keeps only the status of the earlier run, not its time. The time is taken to be one
  // day before the newest run: 10:00 on Mar 10 gives 10:00 on Mar 09.
  const expired = hasExpired
    ? timed(clock(state.last_exec_time, { days: -1 }), (time) => [
        'The previous alert beginning ',
        alert(`${time} expired and was not cleared.`),
      ])
    : [];

  switch (groupOf(state.status)) {
    case 'pending': {
      if (mode === 'compact') return expired;
      const times = (startLabel: string, alertLabel: string) => [
        ...timed(start, (time) => [startLabel, strong(time)]),
        ...timed(alertTime, (time) => [alertLabel, strong(time)]),
      ];
      const today = hasExpired ? 'Today’s ' : '';
      // Only one subject leads the card: being offline comes before an expired alert, and that
      // before today's times.
      const first = offline ? [offlineLine] : hasExpired ? expired : times('Check-In started: ', 'Alert starts: ');
      if (!expanded) return first;
      // Today's times follow here if something else took the lead; otherwise they are in first
      // already and would appear twice.
      const later: Block[] =
        offline || hasExpired ? ['separator', ...times(`${today}Check-in started: `, `${today}Alert starts: `)] : [];
      return [...first, ...later, 'clear', 'separator', ...lastCheckIn, 'history', 'footer'];
    }

    case 'cleared': {
      const by = timed(clock(state.cleared_at), (time) => [
        `${phone ? '' : 'Cleared  '}${time} by ${clearedBy(state, name)}`,
      ]);
      // Not every photo_status has a text. Without one there is no reason to give, and the lines
      // built from it drop out.
      const reason = camMsgs.dailyCheckIn[state.photo_status ?? ''];
      const noPhoto = reason ? line(reason) : [];
      if (mode === 'compact') {
        return state.photo_ack && ['web_cam_off', 'on_going_video_call'].includes(state.photo_status ?? '')
          ? [...by, ...noPhoto]
          : [];
      }
      const message = state.message ? line(state.message) : [];
      const thumbnail = state.picture?.thumbnail_url;
      // Without photo_ack no photo is expected, so nothing is missing and the summary gives
      // neither a reason nor the hint to unfold the card.
      const missing = state.photo_ack && thumbnail === '';
      if (!expanded)
        return [...by, ...message, ...(missing ? noPhoto : state.photo_ack ? line('Tap “more” to see photo.') : [])];
      // In place of a missing photo stands the reason, with a support link only if the camera was
      // off. An ongoing video call is named without one.
      const photo: Block[] = missing
        ? reason
          ? [{ line: [reason], support: state.photo_status === 'web_cam_off' ? 'web_cam' : undefined }]
          : []
        : thumbnail
          ? ['photo']
          : [];
      return [...by, ...message, ...photo, 'separator', ...nextStart, 'history', 'footer'];
    }

    case 'overdue': {
      if (mode === 'compact') return [];
      // Counts from the start of the check-in, not from the alert: with a run at 10:00 and an
      // alert of 120, it says "since 08:00 AM".
      const remote = timed(start, (time) => [`• ${name} has not used the VelmoraTV remote `, strong(`since ${time}`)]);
      // Offline, the line about the remote gives up its first place and comes back below once the
      // card is unfolded.
      const first = offline ? [offlineLine, ...alertStarted] : remote;
      if (!expanded) return first;
      // Small screens get the alert time on top, but only while online, since offline it is
      // already part of first.
      return [
        ...(around.small && !offline ? alertStarted : []),
        ...first,
        ...(offline ? remote : []),
        ...timed(clock(state.last_exec_time, { format: SHORT }), (time) => [
          '• The TV should have turned on, played a chime, and showed the Check-In message at ',
          strong(`${time}.`),
        ]),
        ...line('• The Check-In message has not been dismissed from the TV.'),
        'clear',
        'separator',
        ...expired,
        ...lastCheckIn,
        'history',
        'footer',
      ];
    }

    case 'new': {
      if (mode === 'compact') return [];
      const turnedOn: Block[] = state.created_by_name
        ? [...line(`Daily check-in was turned on by ${state.created_by_name}.`), 'separator']
        : [];
      // The separator sits behind the line in turnedOn, so taking just the first element leaves it
      // out of the folded card; an empty list stays empty.
      if (!expanded) return offline ? [offlineLine] : turnedOn.slice(0, 1);
      return [...(offline ? [offlineLine] : []), ...turnedOn, ...nextStart, 'history', 'footer'];
    }
  }
}
