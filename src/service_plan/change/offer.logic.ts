import type { plan, planOption } from '@/core/records/billing';
import { sameId } from '@/core/records/common';

import { endOf } from '../shared/plan.logic';

/** The servers write a line break as a backslash and an "n". */
export const withBreak = (text: string | number | null | undefined) => String(text ?? '').replace('\\n', '\n');

/** The plans that the user can choose, with the current one last. Who only tries the service can't buy it for good. */
export const offersFor = ({ service_plan_id, on_trial, all_in }: plan, items: readonly planOption[]) => {
  const offered = items.filter(({ is_lifetime }) => !(is_lifetime && on_trial && !all_in));
  const isCurrent = ({ id }: planOption) => sameId(id, service_plan_id);
  return [...offered.filter((item) => !isCurrent(item)), ...offered.filter(isCurrent)];
};

export function offerButton(item: planOption, active: plan): { title: string; disabled: boolean } {
  const { scheduled_plan_change, new_plan, service_plan_id } = active;
  if (scheduled_plan_change && sameId(item.id, new_plan?.service_plan_id)) {
    const day = endOf(active);
    const on = day.isValid() ? ` on ${day.format('MMM DD, YYYY')}` : '';
    return { title: `This plan is scheduled to take effect${on}.`, disabled: true };
  }
  if (!scheduled_plan_change && sameId(item.id, service_plan_id))
    return { title: 'This is your current plan', disabled: true };
  return {
    title: `Change to ${item.is_lifetime ? 'All-In' : String(item.title).replace(' Billing', '')}`,
    disabled: false,
  };
}

/** The price, and what it is for. */
export function priceOf({ short_desc }: planOption) {
  const [price = '', ...period] = withBreak(short_desc).split(' ');
  return { price, period: period.length ? ` ${period.join(' ')}` : '' };
}
