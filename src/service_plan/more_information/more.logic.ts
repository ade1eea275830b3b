import type { plan } from '@/core/records/billing';
import { fill } from '@/core/text/fill';

import { deletionDay } from '../shared/plan.logic';

export interface MoreTexts {
  cancellation_title?: string;
  payment_failure_title?: string;
  cancelled_subtitle?: string;
  failure_warning_text?: string;
  failure_warning_text_bold?: string;
  cancelled_warning_text?: string;
  cancelled_warning_text_bold?: string;
  moreInformationPoints?: { text: string; onlySkarvel?: string }[];
}

/** The server's words about a plan, with the resident's name and the day on which the membership ends. */
export function moreAbout(chosen: plan | undefined, plans: readonly plan[], texts: MoreTexts, name: string) {
  const cancelled = chosen?.status === 'cancelled';
  const end = chosen && deletionDay(chosen);
  const placeholder = cancelled ? '#{end_date}' : '#{60_days_end_date}';
  const dated = (text: string | undefined) =>
    end?.isValid() ? text?.replaceAll(placeholder, end.format('MMM DD, YYYY')) : undefined;
  const hasPartnerPlan = plans.some(({ plan_title }) => plan_title?.includes('Skarvel'));
  return {
    header: cancelled ? 'Plan Canceled' : 'Failed Payment',
    title: cancelled ? texts.cancellation_title : texts.payment_failure_title,
    subtitle: cancelled ? fill(texts.cancelled_subtitle, { RESIDENT_NAME: name }) : undefined,
    warning: dated(cancelled ? texts.cancelled_warning_text : texts.failure_warning_text),
    // The date itself has a comma: each half is then a phrase of its own.
    bold: dated(cancelled ? texts.cancelled_warning_text_bold : texts.failure_warning_text_bold)?.split(','),
    points: (texts.moreInformationPoints ?? [])
      .filter(({ onlySkarvel }) => onlySkarvel !== 'true' || hasPartnerPlan)
      .map(({ text }) => text),
  };
}
