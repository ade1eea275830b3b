import { reminderRepeatItems } from '@/core/config/options';
import { type ClockReading, formatReading } from '@/core/time/clockReading';

const formats: Record<string, string> = {
  day: '[Every day at] hh:mm A',
  week: '[Every] dddd [at] hh:mm A',
  two_weeks: '[Every 2 weeks on] dddd [at] hh:mm A',
  month: 'D [of every month at] hh:mm A',
  year: '[Every year on] MMMM D [at] hh:mm A',
};

/** Blanks don't count, neither for the limit nor for what is kept. */
export function shorten(text: string, longest: number, kept: number) {
  const letters = [...text.matchAll(/\S/g)];
  return letters.length > longest ? `${text.slice(0, letters[kept - 1]!.index + 1)}...` : text;
}

/** "Every Monday at 09:00 AM": when a reminder comes again, from the name of its repeat item and one of its runs. */
export function repeatText(run: ClockReading | undefined, repeat: string) {
  const item = reminderRepeatItems.find(({ name }) => name === repeat);
  if (!item) return 'Never';
  const format = formats[item.id];
  return format ? shorten(formatReading(run, format), 25, 22) : item.name;
}
