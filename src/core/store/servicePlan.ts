import type { plan, PlanOnOffer, servicePlan as billing } from '@/core/records/billing';

import { declareSlice } from './declareSlice';

const noPlan: plan = {
  plan_id: null,
  service_plan_id: null,
  mac_ethernet: null,
  switch_id: null,
  plan_title: null,
  plan_long_title: null,
  plan_short_desc: null,
  plan_long_desc: null,
  can_change: false,
  status: null,
  payment_status: 'failure',
  amount: null,
  plan_amount: null,
  end_date: null,
  scheduled_plan_change: null,
  on_trial: null,
  all_in: null,
};

/** What the servers say of a plan by its title. */
export interface PlanDetails {
  type?: string;
  is_lifetime?: boolean;
  change_cancel_plan?: boolean;
  delete_membership?: boolean;
  hide_cards?: boolean;
}

const initial = {
  servicePlan: { cards: [{}], plans: [noPlan], payments: [{}] } as billing,
  /** The plan that the user is changing or ending. */
  activeServicePlan: noPlan,
  scheduleDetails: {
    new_plan: {
      service_plan_id: null,
      plan_long_title: null,
      plan_short_desc: null,
      plan_long_desc: null,
      plan_amount: null,
      plan_title: null,
    },
  } as { success?: boolean; new_plan: PlanOnOffer },
  membershipCostingInfo: {} as {
    /** By plan title. */
    plan_details?: Record<string, PlanDetails | undefined>;
    [field: string]: unknown;
  },
  /** Why the user leaves. */
  reason: '',
};

export const servicePlan = declareSlice({ name: 'servicePlan', scope: 'community', initial });

export const servicePlanActions = servicePlan.actions;
