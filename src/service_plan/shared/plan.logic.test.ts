import type { plan } from '@/core/records/billing';

import { isClosed, partnerPlans, planNotice } from './plan.logic';

const now = new Date('2026-03-01T12:00:00');
const paid = {
  plan_id: 'p1',
  plan_title: 'Monthly Plan',
  status: 'active',
  payment_status: 'success',
  end_date: '03/20/2026',
} as plan;
const unpaid: plan = { ...paid, payment_status: 'failure' };
const cancelled: plan = { ...paid, status: 'cancelled' };

const problem = (day: string) => `There was a problem billing your card ending in 4242 on ${day}.`;
const sorry = 'We’re sorry to see you go.';
const unless = (what: string, day: string) =>
  `${what} by ${day}, your VelmoraTV Membership will be permanently deleted.`;
const update = 'If you do not update your billing information';
const suspended = 'Your Brisvane Support fo Seniors services are suspended until you update your billing information.';

it.each<
  [string, plan, Partial<Parameters<typeof planNotice>[1]>, string[] | undefined, { closable?: true; hasMore?: true }]
>([
  ['paid', paid, {}, undefined, {}],
  [
    'paid, on the membership page',
    paid,
    { locationVariant: 'membership' },
    ['Your card ending in 4242 will be billed on Mar 20, 2026.'],
    {},
  ],
  ['paid for good', paid, { locationVariant: 'membership', paidForever: true }, [], {}],
  ['not paid', unpaid, {}, [problem('Mar 20, 2026'), unless(update, 'May 19, 2026')], { hasMore: true }],
  [
    'not paid for 59 days',
    { ...unpaid, end_date: '01/01/2026' },
    {},
    [problem('Jan 01, 2026'), unless(update, 'Mar 02, 2026')],
    { hasMore: true },
  ],
  [
    'not paid for 61 days',
    { ...unpaid, end_date: '12/30/2025' },
    {},
    [
      problem('Dec 30, 2025'),
      'Your VelmoraTV Membership is scheduled for deletion and will be permanently deleted if you do not update your billing information.',
    ],
    { hasMore: true },
  ],
  [
    'cancelled',
    cancelled,
    {},
    [sorry, unless('If you change your mind, reactivate your Service Plan', 'Mar 20, 2026')],
    { closable: true, hasMore: true },
  ],
  [
    'cancelled, in its last week',
    { ...cancelled, end_date: '03/07/2026' },
    {},
    [sorry, unless('If you change your mind, reactivate your Service Plan', 'Mar 07, 2026')],
    { hasMore: true },
  ],
  [
    'paid, but the partner’s isn’t',
    paid,
    { brisvanePaymentFail: true, partnerEndDate: '02/10/2026' },
    [problem('Feb 10, 2026'), 'Your card ending in 4242 will be billed on Mar 20, 2026.', suspended],
    { hasMore: true },
  ],
])('says of a plan that is %s', (_, reported, around, lines, { closable = false, hasMore = false }) => {
  const notice = planNotice(reported, {
    locationVariant: 'resident_screen',
    brisvanePaymentFail: false,
    last4: '4242',
    paidForever: false,
    now,
    ...around,
  });
  expect(notice && [...notice.before, ...notice.after].map(({ text }) => text)).toEqual(lines);
  if (notice) expect(notice).toMatchObject({ closable, hasMore });
});

it.each<[string, plan, Record<string, string>, boolean, boolean]>([
  ['as it was closed', cancelled, { p1: '03/20/2026' }, false, true],
  ['in its last week', { ...cancelled, end_date: '03/07/2026' }, { p1: '03/07/2026' }, false, false],
  ['that ends another day now', cancelled, { p1: '03/19/2026' }, false, false],
  ['that has another problem now', unpaid, { p1: '03/20/2026' }, false, false],
  ['whose partner plan isn’t paid', cancelled, { p1: '03/20/2026' }, true, false],
])('keeps the notice away of a plan %s', (_, reported, closed, partnerFailed, away) =>
  expect(isClosed(reported, closed, partnerFailed, now)).toBe(away),
);

it.each([
  ['success', 'failure', true],
  ['success', 'success', false],
  ['failure', 'failure', false],
] as const)('of two plans, %s and %s, only one is paid: %s', (lifetime, partner, onePaid) => {
  const plans = [
    { ...paid, plan_title: 'Lifetime Plan', payment_status: lifetime },
    { ...paid, plan_title: 'Skarvel Only Annual Billing', payment_status: partner },
  ];
  expect(partnerPlans(plans)?.onePaid).toBe(onePaid);
  expect(partnerPlans(plans.slice(1))).toBeUndefined();
});
