import type { plan } from '@/core/records/billing';

import { dollars } from '../shared/money.logic';
import { endOf } from '../shared/plan.logic';

interface Charge {
  amount: string;
  /** Absent: at once. */
  on?: string;
}

const isPaid = ({ payment_status, on_trial }: plan) => payment_status === 'success' && !on_trial;

/** Nothing more is charged for what was paid once and for good, nor for what ends. */
const isDue = (billed: plan | undefined) =>
  billed?.payment_status !== undefined &&
  !(billed.all_in && isPaid(billed)) &&
  !(billed.status === 'cancelled' && billed.payment_status === 'success');

const sum = (amounts: (number | null | undefined)[]) =>
  dollars(amounts.reduce<number>((total, amount) => total + Number(amount ?? 0), 0));

/** What a new card will be charged; nothing where no charge will come, or where nobody knows which. */
export function chargeNotice(plans: readonly plan[]): Charge | undefined {
  const due = plans.slice(0, 2).filter(isDue);
  const [first] = due;
  if (!first) return undefined;
  if (due.some(({ payment_status }) => payment_status === 'failure'))
    return { amount: sum(due.map(({ plan_amount }) => plan_amount)) };

  const next = due.map((billed) => (billed.scheduled_plan_change ? billed.new_plan?.plan_amount : billed.plan_amount));
  const day = endOf(first);
  if (!day.isValid() || next.some((amount) => amount == null)) return undefined;
  return { amount: sum(next), on: day.format('MMM DD, YYYY') };
}
