import { useEffect, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { loadMembershipCostingInfo } from '@/core/community/appTexts';
import { rememberUser } from '@/core/community/asker';
import type { Load } from '@/core/http/useAnswer';
import type { plan, servicePlan as billing } from '@/core/records/billing';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { servicePlan, servicePlanActions } from '@/core/store/servicePlan';
import { wait } from '@/core/time/wait';

import { servicePlanApi } from './servicePlanApi';

/** All who ask at the same moment share one request. */
function together<Answer>(ask: () => Promise<Answer>) {
  let asking: Promise<Answer> | undefined;
  return () => {
    asking ??= ask();
    setTimeout(() => (asking = undefined));
    return asking;
  };
}

/** A pending change names the next price: without it, the old one would be shown. */
async function withChange(billed: plan): Promise<plan> {
  if (!billed.scheduled_plan_change || !billed.plan_id) return billed;
  const answer = await servicePlanApi.getScheduleDetails(billed.plan_id);
  return answer.ok && answer.data.success ? { ...billed, new_plan: answer.data.new_plan } : billed;
}

/** Runs are counted: an answer that comes after that of a later one is older. */
let started = 0;
let kept = 0;

/** Asks for what the user pays, and keeps it for all screens; nothing comes back when it couldn't be loaded. */
export const loadBillingRecord = together(async (): Promise<billing | undefined> => {
  if (!getState().user.profile) return undefined;
  const sameUser = rememberUser();
  const mine = (started += 1);
  const answer = await servicePlanApi.getServiceData({ include_perpetual_plans: true });
  if (!answer.ok) return undefined;
  const { email = '', cards, plans, payments } = answer.data;
  const record = {
    email,
    cards: cards ?? [],
    plans: await Promise.all(plans.map(withChange)),
    payments: payments ?? [],
  };
  if (mine < kept || !sameUser()) return record;
  kept = mine;
  dispatch(servicePlanActions.setServicePlan(record));
  const change = record.plans[0]?.new_plan;
  dispatch(servicePlanActions.setScheduleDetails(change ? { success: true, new_plan: change } : noChange));
  return record;
});
const noChange = servicePlan.initial.scheduleDetails;

const PAUSES = [0, 2000, 4000];

/** Looks until the record shows something, for a while: a server may still be at work. Gives back the last one that came. */
export async function lookAtRecord(shows: (record: billing) => boolean | undefined) {
  let last: billing | undefined;
  for (const pause of PAUSES) {
    await wait(pause);
    last = await loadBillingRecord();
    if (last && shows(last)) break;
  }
  return last;
}

/** The screens then say that they know nothing, and offer to ask again. */
export function forgetRecord() {
  kept = started + 1;
  dispatch(servicePlanActions.setServicePlan(servicePlan.initial.servicePlan));
}

/** After a change the record of before is wrong, even if no new one comes. */
export async function renewRecord() {
  if (!(await lookAtRecord(() => true))) forgetRecord();
}

/** Loads what the store keeps: when it is first shown, when `refresh` changes, and when the store has lost it. */
function useKept(ask: () => Promise<unknown>, known: boolean, refresh?: string | number): Load & { renewed: boolean } {
  const [outcome, setOutcome] = useState<'came' | 'failed'>();
  const hear = (answer: unknown) => setOutcome(answer ? 'came' : 'failed');
  const reload = () => {
    setOutcome(undefined);
    return ask().then(hear);
  };
  useEffect(() => {
    void ask().then(hear);
  }, [ask, refresh]);
  useEffect(() => {
    if (!known) void ask().then(hear);
  }, [ask, known]);
  const failed = !known && outcome === 'failed';
  return { loading: !known && !failed, failed, reload, renewed: outcome === 'came' };
}

/** What the user pays. Until the record has arrived there is none: what the store holds before is no plan. */
export function useBillingRecord(refresh?: number) {
  const stored = useAppSelector((state) => state.servicePlan.servicePlan);
  const record = stored.email === undefined ? undefined : stored;
  const load = useKept(loadBillingRecord, record !== undefined, refresh);
  useBus({ SUBSCRIPTION_UPDATE: () => void load.reload() });
  return { record, load };
}

const loadCosts = together(loadMembershipCostingInfo);

/** The servers' texts about what plans cost and allow. */
export function useCosts() {
  const costs = useAppSelector((state) => state.servicePlan.membershipCostingInfo);
  return { costs, load: useKept(loadCosts, costs.plan_details !== undefined) };
}

/** The plan that the user is changing or ending, as it stands today. */
export const useActivePlan = () =>
  useAppSelector(
    ({ servicePlan: { activeServicePlan: chosen, servicePlan: record } }) =>
      record.plans.find(({ plan_id }) => plan_id === chosen.plan_id) ?? chosen,
  );
