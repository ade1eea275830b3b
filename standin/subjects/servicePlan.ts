import { billingOf, endsIn, invoice, offers, planFor, termsOf } from '../world/billing';
import type { Desk } from './subject';

const partner = { ...offers[1]!, id: '9', title: 'Skarvel Only Annual Billing' };

export const servicePlan = {
  orders: ({ service, accountOf }: Desk) => ({
    /**
     * How the plan of a family stands: paid, its payment failed, or cancelled; it ends in so many days, or ended. With
     * "partnerUnpaid" the family also has a partner's plan, and only that one's payment failed.
     */
    plan: ({
      user,
      state = 'paid',
      days = 20,
    }: {
      user: string;
      state?: 'paid' | 'failed' | 'cancelled' | 'partnerUnpaid';
      days?: number;
    }) => {
      const { world } = service;
      const account = accountOf(user);
      world.billing.delete(account.id);
      const billing = billingOf(world, account);
      const [plan] = billing.plans;
      if (!plan) throw new Error(`${user} has no membership.`);
      plan.end_date = endsIn(days);
      if (state === 'cancelled') plan.status = 'cancelled';
      if (state === 'failed') {
        plan.payment_status = 'failure';
        Object.assign(billing.cards[0]!, { card_id: 'card-9999', last4: '9999', exp_month: 3, exp_year: 2031 });
        billing.payments = [
          invoice(1, { paid: false }),
          invoice(2, { billing_reason: 'subscription_create', amount_due: 0 }),
        ];
      }
      if (state === 'partnerUnpaid') {
        Object.assign(plan, termsOf(offers[2]!), { all_in: true });
        const second = planFor(world.boxes.get(plan.switch_id ?? '')!, partner);
        billing.plans.push({ ...second, plan_id: 'plan-partner', payment_status: 'failure', end_date: endsIn(days) });
      }
    },
  }),
};
