import { get, post } from '@/core/api/request';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { membershipDetails, planOption, PlanOnOffer, servicePlan } from '@/core/records/billing';
import type { Id } from '@/core/records/common';

const { service_plan: plan } = apiRoutes;

/** The servers answer 200 to a refused change, too. */
export interface Refusable {
  error_message?: string;
}

/** What a family pays for a resident's TV boxes. */
export const servicePlanApi = {
  getServiceData: (options: { include_perpetual_plans: boolean }) =>
    get<servicePlan>(plan.details, options, { list: 'plans', logResponse: false }),
  getPlans: (switch_id: Id) =>
    get<{ success?: boolean; items: planOption[] }>(
      plan.list,
      { switch_id, all_in_plan: true },
      { list: 'items', needs: ['id', 'title'] },
    ),
  updatePlan: ({ newPlanId, planId }: { newPlanId: Id; planId: string }) =>
    post<Refusable>(plan.schedule, { new_service_plan_id: newPlanId, plan_id: planId }),
  getScheduleDetails: (plan_id: string) =>
    get<{ success?: boolean; new_plan?: PlanOnOffer | null }>(plan.schedule_details, { plan_id }),
  getMembershipDetails: (resident_id: Id) =>
    get<{ data: membershipDetails[] }>(
      plan.membershipDetails,
      { resident_id },
      { list: 'data', needs: ['switch_id'], logResponse: false },
    ),
  createUserCard: (fields: { resident_id: Id; token: string }) =>
    post<{ success?: boolean }>(plan.create_user_card, fields, { logResponse: false }),
  /** The server knows the date itself; it wants the field's name in its place. */
  cancelPlan: ({ plan_id, reason }: { plan_id: string; reason: string }) =>
    post<Refusable>(plan.cancel_plan, { end_date: 'end_date', plan_id, reason }),
  deleteMembership: (fields: { switch_id: Id; reason: string }) => post<Refusable>(plan.delete_membership, fields),
  getAllInAmount: (plan_id: string) =>
    get<Refusable & { chargeable_amount?: number | string | null }>(plan.all_in_amount, { plan_id }),
  changeToAllIn: (plan_id: string) => post<Refusable>(plan.change_to_all_in, { plan_id }),
};
