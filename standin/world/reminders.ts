import { DateTime } from 'luxon';

import type { Execution, Reminder, RepeatRule } from './careRecords';
import { fromWallClock, iso, now, wallClock } from './clock';
import type { World } from './world';

const EVERY_DAYS: Partial<Record<RepeatRule['type'], number>> = {
  'Every Day': 1,
  'Every Week': 7,
  'Every 2 Weeks': 14,
};
const SEARCHED_DAYS = 400;

const runsOn = (rule: RepeatRule, start: DateTime, day: DateTime): boolean => {
  const days = Math.round(day.startOf('day').diff(start.startOf('day'), 'days').days);
  // The 31st is the last day of shorter months.
  const dayOfMonth = Math.min(start.day, day.daysInMonth ?? 31);
  if (days <= 0 || rule.type === 'Once') return days === 0;
  const every = EVERY_DAYS[rule.type];
  if (every) return days % every === 0;
  if (rule.type === 'Every Month') return day.day === dayOfMonth;
  if (rule.type === 'Every Year') return day.day === dayOfMonth && day.month === start.month;
  const { frequency, every: step, weekly_days = [] } = rule.custom_data ?? { frequency: 'Daily', every: 1 };
  if (frequency === 'Daily') return days % (step || 1) === 0;
  const weeks = Math.round(day.startOf('week').diff(start.startOf('week'), 'weeks').weeks);
  const weekdays = weekly_days.length > 0 ? weekly_days : [start.weekdayLong];
  return weekdays.includes(day.weekdayLong) && weeks % (step || 1) === 0;
};

/** Events are announced on the TVs, and come up again at their notification: so many minutes later on the clock. */
const runsOfEvent = ({ start_date, alert }: Reminder['fields'], zone: string) => {
  const announced = fromWallClock(start_date, 'utc').minus({ minutes: Number(alert) || 0 });
  return [announced.setZone(zone, { keepLocalTime: true }), fromWallClock(start_date, zone)];
};

/** The run before now and the one to come, each only if there is one. */
export const runsAround = ({ fields }: Reminder, zone: string, present: DateTime = now()) => {
  if (fields.type === 'Group') {
    const runs = runsOfEvent(fields, zone);
    return { last: runs.filter((run) => run <= present).at(-1), next: runs.find((run) => run > present) };
  }
  const start = fromWallClock(String(fields.start_date), zone);
  if (!start.isValid) return { last: undefined, next: undefined };
  // A first run in an hour that a clock change skips is late; the later ones aren't.
  const { hour, minute } = fromWallClock(String(fields.start_date), 'utc');
  const end = fields.end_date ? fromWallClock(String(fields.end_date), zone) : undefined;
  const today = present.setZone(zone).startOf('day');
  const search = (step: 1 | -1, fits: (run: DateTime) => boolean) => {
    for (let days = 0; days <= SEARCHED_DAYS; days++) {
      // Set anew each day: one without this clock time moves none of the others.
      const run = today.plus({ days: days * step }).set({ hour, minute });
      if (fits(run) && run >= start.startOf('minute') && (!end || run <= end) && runsOn(fields.repeat_new, start, run))
        return run;
    }
    return undefined;
  };
  return {
    last: search(-1, (run) => run <= present),
    next: start > present ? start : search(1, (run) => run > present),
  };
};

export const zoneOf = (world: World, reminder: Reminder) =>
  world.communities.get(reminder.community_id)?.time_zone ?? 'utc';

/** Residents check in before the alert time: once today's check-in has begun, the next one is another day's. */
const nextCheckIn = (world: World, checkIn: Reminder, next: DateTime) => {
  const [newest] = executionsOf(world, [checkIn.id]);
  const begun = newest && DateTime.fromISO(newest.at).setZone(next.zone).hasSame(next, 'day');
  return begun ? runsAround(checkIn, zoneOf(world, checkIn), next).next : next;
};

export const reminderFor = (world: World, reminder: Reminder) => {
  const { last, next: coming } = runsAround(reminder, zoneOf(world, reminder));
  const next = coming && reminder.fields.daily_checkin ? nextCheckIn(world, reminder, coming) : coming;
  const byItself = last ? iso(last) : '';
  const startedLater = reminder.ran && !(last && last.toMillis() > Date.parse(reminder.ran));
  return {
    ...reminder.fields,
    id: Number(reminder.id),
    disabled: reminder.disabled,
    next_exec_time: next ? iso(next) : '',
    last_exec_time: startedLater ? reminder.ran : byItself,
    expired: !next,
    is_in_dnd: false,
    created_by: reminder.created_by,
    created_by_name: reminder.created_by,
    updated_by_name: reminder.updated_by,
  };
};

/** Whether a reminder reaches a resident: by name, by apartment, by group, or with everyone. */
export const reaches = (world: World, reminder: Reminder, residentId: string) => {
  const resident = world.residents.get(residentId);
  if (resident?.community_id !== reminder.community_id) return false;
  if (reminder.fields.send_to === 'ALL_RESIDENTS') return true;
  if (reminder.fields.send_to === 'ALL_ROOMS') return resident.room_id !== '0';
  return reminder.subscribers.some((subscriber) => {
    const [kind, id = ''] = subscriber.split(':');
    if (kind === 'Resident') return id === residentId;
    return kind === 'Room' ? id === resident.room_id : world.groups.get(id)?.members.includes(residentId);
  });
};

/** The runs of some reminders for a resident, newest first. */
export const executionsOf = (world: World, reminderIds: string[], residentId?: string): Execution[] =>
  world.executions
    .all()
    .filter((one) => reminderIds.includes(one.reminder_id) && (!residentId || one.resident_id === residentId))
    .sort((a, b) => Date.parse(b.at) - Date.parse(a.at));

export const executionFor = (world: World, execution: Execution) => {
  const moment = DateTime.fromISO(execution.at, { setZone: true });
  return {
    id: execution.id,
    reminder_id: Number(execution.reminder_id),
    resident_id: execution.resident_id,
    status: execution.status,
    acked: execution.cleared_at !== '',
    last_exec_time: wallClock(moment),
    last_exec_time_utc: wallClock(moment.toUTC()),
    cleared_at: execution.cleared_at && wallClock(DateTime.fromISO(execution.cleared_at, { setZone: true })),
    cleared_by: { name: execution.cleared_by },
    message: execution.message,
    photo_status: execution.photo_status,
    picture: { url: execution.picture, thumbnail_url: execution.picture },
  };
};

/** A resident's newest wellness check: "required" while nobody has answered or cleared it. */
export const wellnessOf = (world: World, residentId: string, onlyAnswered = false) => {
  const checks = world.reminders.all().filter(({ fields }) => fields.wellness_check === true && !fields.daily_checkin);
  const newest = executionsOf(
    world,
    checks.map((check) => check.id),
    residentId,
  ).find((one) => !onlyAnswered || one.cleared_at !== '');
  return newest && { ...executionFor(world, newest), wellness_check_required: newest.cleared_at === '' };
};
