import * as v from 'valibot';

import type { NewReminder } from '@/core/records/reminderDraft';
import type { ClockReading } from '@/core/time/clockReading';

import { isOnce } from '../draft/draft.logic';
import { shorten } from '../draft/repeatText';
import { headlineRules } from '../parts/HeadlineFields';
import { audienceOf } from '../shared/audience/audience.logic';

const nouns = { resident: 'individual', group: 'group', care_setting: 'care setting', room: 'apartment' };
const counted = (count: number, noun: string) => `${count} ${noun}${count === 1 ? '' : 's'}`;

export function sendToLabel(draft: Pick<NewReminder, 'reminderSendTo' | 'selectedSubscribers'>) {
  const { everybody, kind, count } = audienceOf(draft);
  if (everybody) return everybody === 'ALL_RESIDENTS' ? 'All residents' : 'All Apartments';
  return kind ? counted(count, nouns[kind]) : '';
}

export const reportLabel = (roles: readonly { name: string }[], accounts: readonly unknown[]) =>
  roles.map(({ name }) => name).join(',') || (accounts.length ? counted(accounts.length, 'individual') : '');

export const formatAutomatedAction = (userAction: NewReminder['userAction'], value = '') =>
  userAction ? shorten(userAction === 'channel' ? `Channel ${value}` : `Command - "${value}"`, 20, 17) : '';

const chosen = (message: string) => v.pipe(v.string(), v.nonEmpty(message));

/** The review's fields hold what its rows show; the end is judged by the clock readings behind them. */
export function rulesFor({ type, withAction, startDateTime, repeat }: NewReminder, end: ClockReading | '') {
  const isTooEarly = type !== 'wellness' && !isOnce(repeat) && end !== '' && end < startDateTime;
  return v.object<v.ObjectEntries>({
    ...headlineRules('Title is required'),
    ...(withAction && { automatedAction: chosen('Required') }),
    repeatEndDateTime: v.custom(() => !isTooEarly, 'End date cannot exceed start date'),
    ...(type !== 'personal' && { reminderSendToTemp: chosen('Select a recipient for this reminder.') }),
    ...(type === 'wellness' && { sendInterimReportTo: chosen('Select a recipient for Interim Reports') }),
  });
}
