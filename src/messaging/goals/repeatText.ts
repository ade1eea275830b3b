import type { RepeatRule } from '@/core/records/reminders';

const WEEK = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** "Every Monday, Wednesday and Friday". */
export function generateRepeatTxt({ type, custom_data: custom }: RepeatRule) {
  if (type === 'Every Day') return 'Every day';
  if (type !== 'Custom' || !custom) return '';
  if (custom.frequency === 'Daily') return `Every ${custom.every} days`;
  const days = WEEK.filter((day) => custom.weekly_days?.includes(day));
  if (custom.frequency !== 'Weekly' || !days.length) return '';
  const last = days.pop();
  return `Every ${days.length ? `${days.join(', ')} and ` : ''}${last}`;
}
