import { useAppSelector } from '@/core/store/appStore';

import { useActivePlan, useCosts } from '../shared/billingRecord';
import { endOf } from '../shared/plan.logic';
import { nameOnPlan } from '../shared/residentOfBox';

/** The plan that is being ended, and how the texts about it name things. */
export function usePlanNames() {
  const active = useActivePlan();
  const details = useCosts().costs.plan_details?.[active.plan_title ?? ''];
  const end = endOf(active);
  return {
    details,
    names: {
      RESIDENT_NAME: useAppSelector((state) => nameOnPlan(state, active.switch_id)),
      PLAN_TYPE: details?.type ?? active.plan_title ?? '',
      BILLING_END_DATE: end.isValid() ? end.format('MMM DD, YYYY') : '',
    },
  };
}
