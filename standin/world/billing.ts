import type { card, payment, plan, planOption } from '../../src/core/records/billing';
import { now, seconds } from './clock';
import type { Account, Box } from './records';
import { boxesIn } from './rooms';
import type { World } from './world';

type BilledPlan = Omit<plan, 'new_plan'> & { plan_id: string; new_plan?: planOption };

export interface Billing {
  cards: card[];
  plans: BilledPlan[];
  payments: payment[];
}

export const offers: planOption[] = [
  {
    id: '1',
    title: 'Monthly Billing',
    short_desc: '$29.99 a month',
    long_title: 'Everything in VelmoraTV.\\nCancel at any time.',
    disc_text: '',
    amount: 2999,
    is_lifetime: false,
  },
  {
    id: '2',
    title: 'Annual Billing',
    short_desc: '$299 a year',
    long_title: 'Everything in VelmoraTV.\\nTwo months free.',
    disc_text: 'Save\\n$60',
    amount: 29900,
    is_lifetime: false,
  },
  {
    id: '3',
    title: 'Lifetime Plan',
    short_desc: '$449 once',
    long_title: 'Everything in VelmoraTV, for good.\\nNever billed again.',
    disc_text: '',
    amount: 44900,
    is_lifetime: true,
  },
];

export const offered = (id: string | undefined) => offers.find((offer) => String(offer.id) === id);

/** What a plan says of the offer that it was bought under. */
export const termsOf = ({ id, title, short_desc = '', amount = 0 }: planOption) => ({
  service_plan_id: id,
  plan_title: title,
  plan_long_title: title,
  plan_short_desc: short_desc,
  plan_long_desc: short_desc,
  plan_amount: amount,
});

export const endsIn = (days: number) => now().plus({ days }).toFormat('MM/dd/yyyy');

export const planFor = (box: Box, offer = offers[0]!): BilledPlan => ({
  ...termsOf(offer),
  plan_id: `plan-${box.id}`,
  switch_id: box.id,
  mac_ethernet: box.mac_ethernet,
  can_change: true,
  status: 'active',
  payment_status: 'success',
  amount: offer.amount ?? 0,
  end_date: endsIn(18),
  scheduled_plan_change: false,
  on_trial: false,
  all_in: false,
});

export const invoice = (monthsAgo: number, fields: payment = {}): payment => {
  const day = now().plus({ days: 18 }).minus({ months: monthsAgo });
  return {
    date: seconds(day),
    billing_reason: 'subscription_cycle',
    amount_due: 2999,
    paid: true,
    attempted: true,
    next_payment_attempt: null,
    period_start: seconds(day),
    period_end: seconds(day.plus({ months: 1 })),
    number: `VT-${day.toFormat('yyyyLL')}`,
    ...fields,
  };
};

/** The TV boxes of those whose membership an account pays, by apartment. */
const ownHomes = (world: World, account: Account) =>
  world.links
    .where({ account_id: account.id, owner: true })
    .flatMap((link) => world.residents.get(link.resident_id) ?? [])
    .filter((resident) => resident.room_id !== '0')
    .map((resident) => boxesIn(world, resident.room_id))
    .filter((boxes) => boxes.length > 0);

/** What an account pays: one plan a home, however many TV boxes are there. */
export const billingOf = (world: World, account: Account): Billing => {
  const known = world.billing.get(account.id);
  if (known) return known;
  const plans = ownHomes(world, account).map(([box]) => planFor(box!));
  const billing: Billing = {
    plans,
    cards: plans.length
      ? [
          {
            brand: 'Visa',
            card_id: 'card-4242',
            exp_month: 8,
            exp_year: 2029,
            last4: '4242',
            name: `${account.first_name} ${account.last_name}`,
          },
        ]
      : [],
    payments: plans.length
      ? [invoice(1), invoice(2), invoice(3, { billing_reason: 'subscription_create', amount_due: 0 })]
      : [],
  };
  world.billing.set(account.id, billing);
  return billing;
};
