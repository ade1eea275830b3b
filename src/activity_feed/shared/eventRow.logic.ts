/*
 * Turns an event of the feed into a badge, a colour and sentences, without drawing anything.
 * eventRow tries the rows fixed in the app first, then presence and the vision switch, and last
 * joins a colour from `described` with the server's texts. triggerLine and remoteUse read other
 * fields of the same event and work even where eventRow finds no row.
 */
import type { FeedItem } from '@/core/records/activityFeed';
import { clockReading, formatReading } from '@/core/time/clockReading';
import { getZone } from '@/core/time/community';
import type { ColorName } from '@/ui/theme/colors';

type FeedTexts = Readonly<Record<string, { title?: string; description?: string } | undefined>>;

/** An event in words. */
export interface EventRow {
  badge?: string;
  color?: ColorName;
  /** The explanation behind the badge, by its name among the feed's texts, and the link at its end. */
  info?: string;
  /**
   * Serves both as the wording of the link and as the key by which EventMapping finds the page to
   * open.
   */
  support?: 'Contact Support' | 'Support.';
  description?: string;
}

/**
 * One object stands for several event types in `fixed`, so a change here shows in all of them.
 */
const plugOff: EventRow = {
  badge: 'TV power state detection not working',
  color: 'sun_6_tint',
  info: 'plugOffline',
  support: 'Support.',
};

const fixed: Readonly<Record<string, EventRow>> = {
  tv_on: { badge: 'TV On', color: 'water_4' },
  tv_off: { badge: 'TV Off', color: 'warm_white_6' },
  remote_used: { badge: 'VelmoraTV remote use', color: 'ochre_9', info: 'velmoraTvRemote' },
  tv_unknown: plugOff,
  msp_disconnected: plugOff,
  msp_not_calibrated: plugOff,
  msp_not_setup: plugOff,
  msp_connected: { badge: 'TV power state detection working', color: 'water_4' },
  cc_on: { badge: 'Console online', color: 'water_4' },
  cc_off: { badge: 'Console offline', color: 'remote_3', info: 'velmoraOffline', support: 'Contact Support' },
};

/** Events that the server's texts describe, with the name of the text where it differs. */
const described: Readonly<Record<string, EventRow>> = {
  On: { badge: 'ON', color: 'water_4' },
  Off: { badge: 'OFF', color: 'blush_7' },
  Unknown: { badge: 'TV power unknown', color: 'remote_3', info: 'tvPowerUnknown', support: 'Contact Support' },
  activity_unknown: { color: 'sun_6_tint', info: 'unknown' },
  user_entered_room: { color: 'blue_6' },
  user_idle_prolonged_start: { color: 'winter_green_6' },
  user_idle_prolonged_end: { color: 'old_winter_green_7' },
  user_sitting_prolonged: { color: 'old_winter_green_5' },
  sneeze: { color: 'old_winter_green_7' },
  cough: { color: 'old_winter_green_7' },
};

const presence = (count: number | undefined): { key: string; color: ColorName; info?: string } => {
  if (count === 0) return { key: 'no_one', color: 'warm_white_4' };
  if (count === 1) return { key: 'one_person', color: 'old_winter_green_7' };
  // A missing count is not 0: Number(undefined) is NaN, no comparison with it holds, and the
  // result is the unknown state.
  return Number(count) > 1
    ? { key: 'two_people_present', color: 'old_winter_green_3', info: 'two_present' }
    : { key: 'pose_activity_unknown', color: 'activity_feed_orange', info: 'unknown' };
};

/**
 * The plural starts above 1, so 1 gives "1 hour" and 1.5 gives "1.5 hours".
 */
const counting = (count: number, one: string, more: string) => `${count} ${count > 1 ? more : one}`;

/** Nothing for a kind of event that this app doesn't know. Without the server's texts their places stay empty. */
export function eventRow(
  { event_type: type, count, event_start_time }: FeedItem,
  texts: FeedTexts,
  sittingHours: number,
): EventRow | undefined {
  if (fixed[type]) return fixed[type];
  if (type === 'user_presence') {
    // `key` names the server's text and is kept out of the row. It can differ from `info`, which
    // names the explanation: a count of 2 has two_people_present and two_present.
    const { key, ...row } = presence(count);
    return { ...row, badge: texts[key]?.title, description: texts[key]?.description };
  }
  const { title, description } = texts[type] ?? {};
  // These have neither badge nor colour, so the title goes on a line above the description.
  // Whichever is missing leaves no blank line.
  if (type === 'vtv_vision_enabled' || type === 'vtv_vision_disabled')
    return { description: [title, description].filter(Boolean).join('\n') };
  const row = described[type];
  if (!row) return undefined;
  // Without a text the ending is dropped too, so that "3 times." never stands alone.
  const follow = (text: string | undefined, rest: string) => text && `${text} ${rest}`;
  switch (type) {
    case 'sneeze':
    case 'cough':
      // An event without a count happened once.
      return { ...row, badge: title, description: follow(description, `${counting(count ?? 1, 'time', 'times')}.`) };
    case 'user_sitting_prolonged': {
      const hours = counting(sittingHours, 'hour', 'hours');
      return { ...row, badge: follow(title, hours), description: follow(description, hours) };
    }
    case 'user_idle_prolonged_start': {
      // Without a start time the description stands by itself. Otherwise the time follows it, with
      // the zone in brackets.
      const since =
        event_start_time && `${formatReading(clockReading(event_start_time), 'hh:mm A')} (${getZone().tz ?? ''}). `;
      return { ...row, badge: title, description: since ? follow(description, since) : description };
    }
    default:
      // The order matters: a badge of the row's own replaces the title, as "ON" does for On, while
      // user_entered_room has none and shows the title. The description is the server's in either
      // case.
      return { badge: title, ...row, description };
  }
}

/**
 * Endings and not whole sentences, because triggerLine may put the start from `switched` before
 * them.
 */
const triggers: Readonly<Record<string, string>> = {
  cc_remote: 'using the VelmoraTV remote.',
  reminder: 'by a Reminder.',
  wellness_check: 'by a Wellness Check.',
  announcement: 'by an Announcement.',
  broadcast: 'by a Broadcast.',
  daily_checkin: 'by the Daily Check-In.',
  video_call: 'by an incoming video call.',
  vantix: 'using Vantix from the app.',
  bib: 'by the system.',
  auto_sleep: 'by the system.',
};
const switched: Readonly<Record<string, string>> = { tv_on: 'TV powered on ', tv_off: 'TV powered off ' };

/** Who or what caused the event. */
export function triggerLine({ event_type, triggered_by }: FeedItem) {
  // An event that says nothing of its cause gets no line.
  if (triggered_by === undefined) return '';
  // tv_on with cc_remote reads "TV powered on using the VelmoraTV remote."; for a type not in
  // `switched` just the ending remains.
  const tv = switched[event_type] ?? '';
  return tv + (triggers[triggered_by] ?? (tv && triggered_by === '' ? 'by a non-VelmoraTV source.' : ''));
}

/**
 * A missing count is taken as one press: "1 button was pressed", while 4 gives "4 buttons were
 * pressed".
 */
export const remoteUse = ({ event_type, count }: FeedItem) =>
  event_type === 'remote_used'
    ? `${counting(count ?? 1, 'button was', 'buttons were')} pressed on the VelmoraTV remote.`
    : '';
