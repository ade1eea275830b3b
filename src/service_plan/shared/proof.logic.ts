import type { servicePlan as billing } from '@/core/records/billing';
import { type Id, sameId } from '@/core/records/common';

type Proof = (record: billing) => boolean | undefined;

const isFailing = ({ plans }: billing) => plans.some(({ payment_status }) => payment_status === 'failure');

/** How the billing record shows that something was done whose answer never came. */
export const proofs = {
  /** The card is new in the record, or a failed payment was made. An old card proves nothing. */
  newCard:
    (before: billing, last4: string | undefined): Proof =>
    (after) => {
      const found = after.cards.filter((card) => card.last4 === last4);
      if (!found.length) return false;
      if (found.some(({ card_id }) => !before.cards.some((old) => old.card_id === card_id))) return true;
      return isFailing(before) ? !isFailing(after) : undefined;
    },
  /** A change back to the current plan leaves none pending. What is pending may not have been told. */
  change:
    (planId: string, offerId: Id): Proof =>
    ({ plans }) => {
      const changed = plans.find(({ plan_id }) => plan_id === planId);
      if (!changed?.scheduled_plan_change) return sameId(changed?.service_plan_id, offerId);
      return changed.new_plan ? sameId(changed.new_plan.service_plan_id, offerId) : undefined;
    },
  allIn:
    (boxId: Id | null): Proof =>
    ({ plans }) =>
      plans.some(({ switch_id, all_in }) => all_in === true && sameId(switch_id, boxId)),
  cancellation:
    (planId: string): Proof =>
    ({ plans }) =>
      plans.some(({ plan_id, status }) => plan_id === planId && status === 'cancelled'),
  deletion:
    (boxId: Id): Proof =>
    ({ plans }) =>
      !plans.some(({ switch_id }) => sameId(switch_id, boxId)),
};
