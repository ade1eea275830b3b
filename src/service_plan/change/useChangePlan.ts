import { useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { ask } from '@/core/dialogs/ask';
import type { plan, planOption } from '@/core/records/billing';
import type { popupAlert } from '@/core/records/dialogs';
import { useClose } from '@/core/routes/useClose';
import { appImages } from '@/ui/theme/appImages';

import { announceChange } from '../shared/announce';
import { loadBillingRecord } from '../shared/billingRecord';
import { dollars } from '../shared/money.logic';
import { moveMoney, oncePressed } from '../shared/moneyAction';
import { endOf } from '../shared/plan.logic';
import { tellDone, tellUnknown } from '../shared/popups';
import { proofs } from '../shared/proof.logic';
import { servicePlanApi } from '../shared/servicePlanApi';

const FAILED: popupAlert = {
  id: 'failed_show_update_modal',
  heading: 'Failed',
  body: ['Please try again later'],
  cancelTxt: 'Ok',
};
const NOT_PAID: popupAlert = {
  id: 'payment_failed_all_in',
  heading: 'Payment Failed',
  body: ['There was a problem processing your payment.\nPlease update your billing information and try again.'],
  image: appImages.error_warning_line,
  submitTxt: 'Ok',
};

const show = (popup: popupAlert) => ask({ version: 2, ...popup });

export function useChangePlan(active: plan) {
  const [community] = useState(selectedCommunity);
  /** What the upgrade costs, while the user is asked about it. */
  const [allInAmount, setAllInAmount] = useState<string>();
  const { plan_id: planId, switch_id: boxId } = active;

  const leave = useClose();
  const finish = async (
    outcome: 'done' | 'refused' | 'unknown',
    name: string,
    charge: string | undefined,
    failure: popupAlert,
  ) => {
    if (outcome === 'refused') return void (await show(failure));
    if (outcome === 'unknown') await tellUnknown();
    else {
      await tellDone({
        id: 'show_update_modal',
        heading: 'Update Successful',
        body: [
          `Your Service Plan has been updated to ${name}.`,
          ...(charge ? [`Your card will be charged ${charge}`] : []),
        ],
        boldText: [charge ?? ''],
        submitTxt: 'Continue',
      });
      announceChange(community);
    }
    leave();
  };

  const askAllInAmount = async (id: string) => {
    const answer = await servicePlanApi.getAllInAmount(id);
    const amount = answer.ok && !answer.data.error_message ? answer.data.chargeable_amount : undefined;
    if (amount == null || amount === '') void show(FAILED);
    else setAllInAmount(`$${amount}`);
  };
  const schedule = async (id: string, item: planOption) => {
    const outcome = await moveMoney({
      request: () => servicePlanApi.updatePlan({ newPlanId: item.id, planId: id }),
      shows: proofs.change(id, item.id),
    });
    const day = endOf(active);
    const charge =
      item.amount === undefined || !day.isValid()
        ? undefined
        : `${dollars(item.amount)} on ${day.format('MMM DD, YYYY')}.`;
    // The popup waits for the user, not the app for the popup.
    void finish(outcome, item.title, charge, FAILED);
  };

  return {
    allInAmount,
    keepPlan: () => setAllInAmount(undefined),
    choose: (item: planOption) =>
      oncePressed(async () => {
        if (!planId) void show(FAILED);
        else await (item.is_lifetime ? askAllInAmount(planId) : schedule(planId, item));
      }),
    upgrade: () =>
      oncePressed(async () => {
        setAllInAmount(undefined);
        if (!planId || !allInAmount) return void show(NOT_PAID);
        // Another device may have paid since the question was asked.
        const record = await loadBillingRecord();
        if (!record) return void show(FAILED);
        if (proofs.allIn(boxId)(record)) return undefined;
        const outcome = await moveMoney({
          request: () => servicePlanApi.changeToAllIn(planId),
          shows: proofs.allIn(boxId),
        });
        void finish(outcome, 'All-In', `${allInAmount} immediately.`, NOT_PAID);
      }),
  };
}
