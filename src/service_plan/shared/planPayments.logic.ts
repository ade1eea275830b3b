import type { plan } from '@/core/records/billing';

type Paid = Pick<plan, 'plan_title' | 'payment_status' | 'end_date'>;
type Summary = {
  lifetimePlanPaymentStatus: plan['payment_status'];
  skarvelPlanPaymentStatus: plan['payment_status'];
  endDate: plan['end_date'];
};

const LIFETIME: readonly unknown[] = ['Lifetime Plan', 'One-Time Charge', 'Perpetual Plan'];

/** How the two plans of a partner's customer are paid; empty unless there are both. The last one of a kind counts. */
export function allInPaymentFailed(plans: readonly Paid[] | null | undefined): Partial<Summary> {
  const lifetime = plans?.filter(({ plan_title }) => LIFETIME.includes(plan_title)).at(-1);
  const partner = plans?.filter(({ plan_title }) => plan_title === 'Skarvel Only Annual Billing').at(-1);
  if (!lifetime?.payment_status || !partner?.payment_status) return {};
  return {
    lifetimePlanPaymentStatus: lifetime.payment_status,
    skarvelPlanPaymentStatus: partner.payment_status,
    endDate: partner.end_date,
  };
}
