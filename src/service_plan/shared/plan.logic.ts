import type { card, plan } from '@/core/records/billing';
import { DateLib } from '@/core/time/dates';

import { allInPaymentFailed } from './planPayments.logic';

const END_DATE = 'MM/DD/YYYY';
/** After a payment failed, the membership lives on for so long. */
const GRACE_DAYS = 60;
/** In its last week a cancelled plan is mentioned again. */
const REMINDER_DAYS = 7;

type Day = ReturnType<typeof DateLib>;
const shown = (day: Day | undefined) => (day?.isValid() ? day.format('MMM DD, YYYY') : undefined);
export const endOf = ({ end_date }: Pick<plan, 'end_date'>) => DateLib(end_date, END_DATE);
export const deletionDay = (ended: plan) =>
  ended.status === 'cancelled' ? endOf(ended) : endOf(ended).add(GRACE_DAYS, 'day');

const isHealthy = ({ status, payment_status }: plan) => status === 'active' && payment_status === 'success';

/** How the two plans of a partner's customer are paid; nothing unless there are both. */
export function partnerPlans(plans: readonly plan[]) {
  const { lifetimePlanPaymentStatus: lifetime, skarvelPlanPaymentStatus: partner, endDate } = allInPaymentFailed(plans);
  if (!lifetime || !partner) return undefined;
  const paid = [lifetime, partner].filter((status) => status === 'success').length;
  return { onePaid: paid === 1, allPaid: paid === 2, endDate };
}

/** Nothing is wrong with how a plan is paid, nor with a partner's beside it. */
export const isSettled = (reported: plan, plans: readonly plan[]) =>
  isHealthy(reported) && partnerPlans(plans)?.allPaid !== false;

/** A notice that was closed stays away until its last week. Anything new about the plan brings it back. */
export function isClosed(
  reported: plan,
  closedPlans: Readonly<Record<string, string | undefined>>,
  partnerFailed: boolean,
  now = new Date(),
) {
  const { plan_id, end_date, status } = reported;
  if (partnerFailed || status !== 'cancelled' || !end_date || closedPlans[plan_id ?? ''] !== end_date) return false;
  return endOf(reported).diff(now, 'day') >= REMINDER_DAYS;
}

export type PlanPlace = 'resident_screen' | 'manage_service_plan' | 'membership';

interface Around {
  locationVariant: PlanPlace;
  /** Of the two plans of a partner's customer only one is paid. */
  brisvanePaymentFail: boolean;
  partnerEndDate?: string | null;
  /** What the card on file ends in. */
  last4: card['last4'] | undefined;
  /** The plan is paid once, and never billed again; undefined while that isn't known. */
  paidForever: boolean | undefined;
  now?: Date;
}

interface Line {
  text: string;
  bold?: string[];
}

interface PlanNotice {
  /** Something is wrong, or only to be known. */
  alarm: boolean;
  warns: boolean;
  closable: boolean;
  before: Line[];
  after: Line[];
  hasMore: boolean;
}

const FOREVER = 'permanently deleted';

function deletionLine(reported: plan, brisvanePaymentFail: boolean, now: Date): Line[] {
  if (brisvanePaymentFail)
    return [
      { text: 'Your Brisvane Support fo Seniors services are suspended until you update your billing information.' },
    ];
  if (isHealthy(reported)) return [];
  if (endOf(reported).add(GRACE_DAYS, 'day').isBefore(now)) {
    return [
      {
        text: `Your VelmoraTV Membership is scheduled for deletion and will be ${FOREVER} if you do not update your billing information.`,
        bold: [FOREVER],
      },
    ];
  }
  const day = shown(deletionDay(reported));
  if (!day) return [];
  const unless =
    reported.status === 'cancelled'
      ? 'If you change your mind, reactivate your Service Plan'
      : 'If you do not update your billing information';
  return [{ text: `${unless} by ${day}, your VelmoraTV Membership will be ${FOREVER}.`, bold: [day, FOREVER] }];
}

/** What there is to say about a plan; nothing where a healthy one needs no words. */
export function planNotice(reported: plan, around: Around): PlanNotice | undefined {
  const { locationVariant, brisvanePaymentFail, partnerEndDate, last4, paidForever, now = new Date() } = around;
  const healthy = isHealthy(reported);
  if (healthy && !brisvanePaymentFail && locationVariant !== 'membership') return undefined;

  const cancelled = reported.status === 'cancelled';
  const alarm = brisvanePaymentFail || (reported.status === 'active' && !healthy);
  const end = shown(endOf(reported));
  const on = (day: string | undefined) => (day ? ` on ${day}` : '');
  const yourCard = `card${last4 ? ` ending in ${last4}` : ''}`;
  const bold = last4 ? [last4] : [];

  const before: Line[] = [];
  if (alarm) {
    const day = brisvanePaymentFail ? shown(endOf({ end_date: partnerEndDate ?? null })) : end;
    before.push({ text: `There was a problem billing your ${yourCard}${on(day)}.`, bold });
  }
  if (cancelled) before.push({ text: 'We’re sorry to see you go.' });
  if (healthy && paidForever === false) before.push({ text: `Your ${yourCard} will be billed${on(end)}.`, bold });
  return {
    alarm,
    warns: alarm || !healthy,
    closable:
      cancelled &&
      !brisvanePaymentFail &&
      locationVariant === 'resident_screen' &&
      endOf(reported).diff(now, 'day') >= REMINDER_DAYS,
    before,
    after: deletionLine(reported, brisvanePaymentFail, now),
    hasMore:
      cancelled ||
      (reported.status === 'active' && !healthy) ||
      (brisvanePaymentFail && locationVariant !== 'manage_service_plan'),
  };
}
