/*
 * Sends the request that ends a plan or membership and acts on its outcome. confirm runs send
 * through oncePressed; success opens the notice through done, and finish then signs out or
 * announces the change and shows the plan. If the user has left meanwhile, finish runs at once, as
 * no notice can appear.
 */
import { useInsertionEffect, useRef, useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { tellError } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { signOut } from '@/core/session/signOut';
import { useAppSelector } from '@/core/store/appStore';

import { announceChange } from '../shared/announce';
import { useActivePlan } from '../shared/billingRecord';
import { moveMoney, oncePressed } from '../shared/moneyAction';
import { tellUnknown } from '../shared/popups';
import { proofs } from '../shared/proof.logic';
import { servicePlanApi } from '../shared/servicePlanApi';
import { DELETION, endingOf } from './texts';

/** Cancels the plan or deletes the membership, and what follows from it. */
export function useEnding() {
  const { ctx, mem_id } = useRouteParams('DELETE_CANCEL_SCREEN');
  const { plan_id } = useActivePlan();
  const reason = useAppSelector(({ servicePlan }) => servicePlan.reason);
  // Passed as a function, so it is read once at the first draw; a later switch of community
  // doesn't change which one is announced.
  const [community] = useState(selectedCommunity);
  const [done, setDone] = useState(false);
  const deletes = ctx === DELETION;
  // The user may go back while the request is under way; a screen that is only covered is still there.
  const left = useRef(false);
  // With no dependencies the cleanup waits for the unmount.
  useInsertionEffect(
    () => () => {
      left.current = true;
    },
    [],
  );

  // Whoever has left already isn't pulled back to the plan.
  const showPlan = () => {
    if (!left.current) navigateTo('MANAGE_SERVICE');
  };
  const finish = () => {
    setDone(false);
    if (deletes) return void signOut();
    announceChange(community);
    showPlan();
  };
  const send = async () => {
    if (deletes && mem_id)
      return moveMoney({
        request: () => servicePlanApi.deleteMembership({ switch_id: mem_id, reason }),
        shows: proofs.deletion(mem_id),
        ends: true,
      });
    if (!deletes && plan_id)
      return moveMoney({
        request: () => servicePlanApi.cancelPlan({ plan_id, reason }),
        shows: proofs.cancellation(plan_id),
      });
    // Without the id it needs nothing is sent, and the user sees the same error as for a refusal.
    return 'refused';
  };

  return {
    done,
    confirm: () =>
      oncePressed(async () => {
        // Besides done and refused, the outcome may be unknown: then the user is told so and led
        // to the plan.
        const outcome = await send();
        if (outcome === 'done' && left.current) finish();
        else if (outcome === 'done') setDone(true);
        else if (outcome === 'refused') tellError(endingOf(ctx).failed);
        else void tellUnknown().then(showPlan);
      }),
    finish,
  };
}
