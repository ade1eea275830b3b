import type { plan } from '@/core/records/billing';
import type { PlanDetails } from '@/core/store/servicePlan';

export type Entry = 'change' | 'cancel' | 'delete';

/** What the user can do about the plan here, or that support has to do it. */
export function planEntries(
  plans: readonly plan[],
  details: Record<string, PlanDetails | undefined> | undefined,
): Entry[] | 'support' {
  const [first] = plans;
  if (!first) return [];
  const allowed = details?.[first.plan_title ?? ''];
  if (plans.length > 1 || (details && !allowed?.change_cancel_plan && !allowed?.delete_membership)) return 'support';
  if (allowed?.delete_membership || first.status === 'cancelled' || first.payment_status !== 'success')
    return ['delete'];
  return first.status === 'active' ? ['change', 'cancel'] : [];
}
