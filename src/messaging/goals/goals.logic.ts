import type { RepeatRule, sitGoalRequest, sitReminder } from '@/core/records/reminders';
import { addToReading, clockReading, type ClockReading, formatReading, storedReading } from '@/core/time/clockReading';

import { generateRepeatTxt } from './repeatText';

type MessageType = sitReminder['message_type'];
export type Repeat = 'every_day' | 'days_of_week' | 'every_no_days' | 'dont_remind';

export const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** What the user chooses. Each choice keeps its own details while another one is looked at. */
export interface GoalForm {
  selectedRepeat: Repeat;
  /** In the order in which they were chosen. */
  selectedDays: readonly string[];
  /** "2" to "28" days. */
  every: string;
  startingOn: string;
  /** Only its time of day is chosen. */
  startTime: ClockReading;
}

const atStart: Record<MessageType, { days: string[]; time: string }> = {
  video_call: { days: ['Wednesday', 'Sunday'], time: '16:00:00' },
  'text/image': { days: ['Monday', 'Friday'], time: '00:01:00' },
};

const dayOf = (reading: ClockReading) => reading.slice(0, 10);
const timeOf = (reading: ClockReading) => reading.slice(11);
const weekdayOf = (reading: ClockReading) => formatReading(reading, 'dddd');

export function newGoal(type: MessageType, now: ClockReading): GoalForm {
  const { days, time } = atStart[type];
  return {
    selectedRepeat: 'days_of_week',
    selectedDays: days,
    every: '14',
    startingOn: 'Monday',
    startTime: `${dayOf(now)}T${time}`,
  };
}

export function formOfGoal({ message_type, start_date, repeat, disable }: sitReminder, now: ClockReading): GoalForm {
  const form = newGoal(message_type, now);
  const start = clockReading(start_date) ?? form.startTime;
  const custom = repeat.type === 'Custom' ? repeat.custom_data : undefined;
  const everyFewDays = custom?.frequency === 'Daily';
  const chosen = repeat.type === 'Every Day' ? 'every_day' : everyFewDays ? 'every_no_days' : 'days_of_week';
  return {
    selectedRepeat: disable ? 'dont_remind' : chosen,
    selectedDays: (custom?.frequency === 'Weekly' && custom.weekly_days) || form.selectedDays,
    every: everyFewDays ? String(custom.every) : form.every,
    startingOn: everyFewDays ? weekdayOf(start) : form.startingOn,
    startTime: `${dayOf(now)}T${timeOf(start)}`,
  };
}

function ruleOf({ selectedRepeat, selectedDays, every }: GoalForm): RepeatRule {
  if (selectedRepeat === 'every_day') return { type: 'Every Day' };
  const weekly_days = [...selectedDays];
  return {
    type: 'Custom',
    custom_data:
      selectedRepeat === 'every_no_days'
        ? { frequency: 'Daily', every: Number(every), weekly_days }
        : { frequency: 'Weekly', every: 1, weekly_days },
  };
}

/** The next time that it is this weekday; today only while the time is still ahead. */
function startOf({ selectedRepeat, startingOn, startTime }: GoalForm, now: ClockReading) {
  if (selectedRepeat !== 'every_no_days') return startTime;
  const ahead = (WEEKDAYS.indexOf(startingOn) - WEEKDAYS.indexOf(weekdayOf(startTime)) + 7) % 7;
  return addToReading(startTime, ahead || (startTime > now ? 0 : 7), 'day');
}

export const requestOf = (form: GoalForm, now: ClockReading) => ({
  startDate: storedReading(startOf(form, now)),
  repeat: JSON.stringify(ruleOf(form)),
  disable: form.selectedRepeat === 'dont_remind',
});

/** All seven days are every day; the six chosen before stay for whoever comes back to them. */
export function withDay(form: GoalForm, day: string): GoalForm {
  const { selectedDays } = form;
  if (selectedDays.includes(day)) return { ...form, selectedDays: selectedDays.filter((other) => other !== day) };
  if (selectedDays.length === 6) return { ...form, selectedRepeat: 'every_day' };
  return { ...form, selectedDays: [...selectedDays, day] };
}

/** What was saved for this resident, the newest of each kind. */
export const savedGoals = (saved: readonly sitGoalRequest[], residentId: string) =>
  (['video_call', 'text/image'] as const).flatMap(
    (type) => saved.filter((goal) => String(goal.residentId) === residentId && goal.messageType === type).at(-1) ?? [],
  );

/** A goal in one sentence. */
export function goalLine({ messageType, startDate, repeat, disable }: sitGoalRequest, name: string) {
  const calls = messageType === 'video_call';
  if (disable)
    return calls
      ? `Don't remind me to video call ${name}.`
      : `Don't remind me to send ${name} a message, photo, or video.`;
  const rule = JSON.parse(repeat) as RepeatRule;
  const start = clockReading(startDate);
  const from = start && rule.custom_data?.frequency === 'Daily' ? ` (starting ${weekdayOf(start)})` : '';
  const what = `${generateRepeatTxt(rule)}${from}`;
  return calls
    ? `Video Call ${name} ${what} at ${formatReading(start, 'hh:mm A TZ')}.`
    : `Send ${name} a message, photo or video ${what}.`;
}
