/*
 * Checks the rules behind the service plan screens without drawing them: charges for a new card,
 * invoice rows, what can be done about a plan, offers, terms and texts. Most plans are spread from
 * one paid monthly plan, so a case differs from it just in what it tests. Amounts are in cents,
 * plan dates are MM/DD/YYYY, and invoice dates are in seconds.
 */
import type { payment, plan, planOption } from '@/core/records/billing';

import { fillPlanText, isShown, reasonText, type Term } from './cancellation/cancellation.logic';
import { chargeNotice } from './card/charge.logic';
import { offerButton, offersFor, priceOf } from './change/offer.logic';
import { planEntries } from './information/entries.logic';
import { invoiceRow } from './manage/invoice.logic';

/**
 * The base of the plans below: a changed amount or date here changes expected texts in several
 * tables. The cast allows fields of `plan` to be left out.
 */
const paid = {
  plan_title: 'Monthly Billing',
  service_plan_id: '1',
  status: 'active',
  payment_status: 'success',
  plan_amount: 2000,
  end_date: '03/20/2026',
} as plan;
const unpaid: plan = { ...paid, payment_status: 'failure' };
const cancelled: plan = { ...paid, status: 'cancelled' };
/**
 * Has no end date and adds nothing to a later charge: together with `second` the notice says $25,
 * not $474.
 */
const allIn: plan = { ...paid, all_in: true, plan_amount: 44900, end_date: null };
/**
 * Ends after `paid`, so a notice about both shows that the earlier day is taken.
 */
const second: plan = { ...paid, plan_amount: 2500, end_date: '04/01/2026' };
/**
 * Without an argument the change is scheduled but its plan is unknown, as when its details
 * couldn't be loaded.
 */
const changing = (new_plan?: plan['new_plan']): plan => ({ ...paid, scheduled_plan_change: true, new_plan });
const annual = { service_plan_id: '2', plan_title: 'Annual Billing', plan_long_desc: null, plan_amount: 29900 };

// One failed payment makes the sum of both plans due at once: 2000 + 2500 is $45, though the other
// one is paid. A cancelled plan is charged only if its payment failed.
test.each<[string, plan[], string | undefined]>([
  ['paid', [paid], '$20 on Mar 20, 2026'],
  ['not paid', [{ ...unpaid, plan_amount: 2999 }], '$29.99 at once'],
  ['one of two not paid', [paid, { ...second, payment_status: 'failure' }], '$45 at once'],
  ['two paid', [paid, second], '$45 on Mar 20, 2026'],
  ['paid for good', [allIn], undefined],
  ['paid for good, and another plan', [allIn, second], '$25 on Apr 01, 2026'],
  ['another plan, and one paid for good', [second, allIn], '$25 on Apr 01, 2026'],
  ['about to change', [changing(annual)], '$299 on Mar 20, 2026'],
  ['about to change to nobody knows what', [changing()], undefined],
  ['cancelled', [cancelled], undefined],
  ['cancelled, with another plan', [cancelled, second], '$25 on Apr 01, 2026'],
  ['cancelled and not paid', [{ ...cancelled, payment_status: 'failure' }], '$20 at once'],
  ['nothing', [], undefined],
])('a new card for a plan that is %s', (_, plans, expected) => {
  const charge = chargeNotice(plans);
  // No notice passes through `&&` as undefined, so undefined in the table means that nothing is
  // announced.
  expect(charge && `${charge.amount} ${charge.on ? `on ${charge.on}` : 'at once'}`).toBe(expected);
});

/**
 * Noon keeps the day at March 2 in neighbouring time zones too. `Date.parse` gives milliseconds,
 * hence the division.
 */
const march = Date.parse('2026-03-02T12:00:00-05:00') / 1000;
/**
 * Failed as it stands: tried, unpaid, and with null as the next attempt. The period ends 86,400
 * seconds later, on the next day.
 */
const cycle: payment = {
  date: march,
  billing_reason: 'subscription_cycle',
  amount_due: 1000,
  paid: false,
  attempted: true,
  next_payment_attempt: null,
  period_start: march,
  period_end: march + 86_400,
};
const period = '03/02/2026 - 03/03/2026';

// The row with an undefined next attempt pins down the strict check for null: it is DUE, not
// FAILED. A period end of 0 reads as NA, and notes are dropped when nothing is due or the invoice
// is the first.
test.each<[payment, string, string, string[]]>([
  [{ ...cycle, paid: true }, 'Total: $10 - PAID', period, ['note']],
  [cycle, 'Total: $10 - FAILED', 'NA', ['note']],
  [{ ...cycle, next_payment_attempt: march }, 'Total: $10 - DUE', period, ['note']],
  [{ ...cycle, next_payment_attempt: undefined }, 'Total: $10 - DUE', period, ['note']],
  [{ ...cycle, paid: true, amount_due: 0, period_end: 0 }, 'Total: $0 - PAID', 'NA', []],
  [{ ...cycle, billing_reason: 'subscription_create', amount_due: 0 }, '$0 - First month free', 'NA', []],
  [{ ...cycle, billing_reason: 'subscription_create', amount_due: 2999 }, 'Total: $29.99 - FAILED', 'NA', []],
])('invoice %#', (invoice, total, shownPeriod, notes) => {
  expect(invoiceRow(invoice, ['note'])).toMatchObject({ date: '03/02/2026:', total, period: shownPeriod, notes });
});

const may = (what: object) => ({ 'Monthly Billing': what });
// Undefined details are texts that haven't come, and change and cancel are offered; an empty
// object has come but doesn't know the plan, and leads to support. A plan that is unpaid or
// cancelled can only be deleted, even where the texts allow a change.
test.each<[string, plan[], Parameters<typeof planEntries>[1], ReturnType<typeof planEntries>]>([
  ['paid, texts not there yet', [paid], undefined, ['change', 'cancel']],
  ['paid', [paid], may({ change_cancel_plan: true }), ['change', 'cancel']],
  ['paid, to be deleted only', [paid], may({ delete_membership: true }), ['delete']],
  ['paid, nothing allowed', [paid], may({}), 'support'],
  ['paid, unknown to the texts', [paid], {}, 'support'],
  ['not paid', [unpaid], may({ change_cancel_plan: true }), ['delete']],
  ['cancelled', [cancelled], may({ change_cancel_plan: true }), ['delete']],
  ['two plans', [paid, second], undefined, 'support'],
])('what can be done about a plan: %s', (_, plans, details, expected) => {
  expect(planEntries(plans, details)).toEqual(expected);
});

test('the plans on offer: the current one last, none for good while trying, and what their buttons say', () => {
  const offer = (id: string, title: string, more: Partial<planOption> = {}) => ({ id, title, ...more });
  const items = [
    offer('1', 'Monthly Billing'),
    offer('2', 'Annual Billing'),
    offer('3', 'Lifetime', { is_lifetime: true }),
  ];
  // Brackets mark a disabled button, so one text covers both title and state.
  const buttons = (active: plan) =>
    offersFor(active, items).map((item) => {
      const { title, disabled } = offerButton(item, active);
      return disabled ? `(${title})` : title;
    });
  expect(buttons(paid)).toEqual(['Change to Annual', 'Change to All-In', '(This is your current plan)']);
  expect(buttons({ ...paid, on_trial: true })).toEqual(['Change to Annual', '(This is your current plan)']);
  // With a change scheduled, its target is disabled and the current plan, still last, becomes the
  // way back.
  expect(buttons(changing(annual))).toEqual([
    '(This plan is scheduled to take effect on Mar 20, 2026.)',
    'Change to All-In',
    'Change to Monthly',
  ]);
  // The period keeps its leading space: both halves joined give the description again.
  expect(priceOf(offer('1', '', { short_desc: '$29.99 a month' }))).toEqual({ price: '$29.99', period: ' a month' });
  expect(priceOf(offer('1', '', { short_desc: 'Free' }))).toEqual({ price: 'Free', period: '' });
});

// A condition speaks for the term when it is false or 0, not when it is absent: `{ refund: false
// }` is shown, `{}` is not. One such condition is enough.
test.each<[Term, boolean]>([
  [{ active: true }, true],
  [{ refund: false }, true],
  [{ refund: 0 }, true],
  [{ refund: true, trial_period: false }, true],
  [{ refund: true, trial_period: true }, false],
  [{ refund: true }, false],
  [{}, false],
])('the term %j is shown: %s', (term, shown) => expect(isShown(term)).toBe(shown));

test('texts name each thing once; a name keeps its own dollar signs', () => {
  // Only the first marker is filled, and `$&` isn't read as a pattern. An amount that isn't given
  // becomes $0.
  expect(fillPlanText('#{RESIDENT_NAME}, #{RESIDENT_NAME}: #{BILLING_AMOUNT}', { RESIDENT_NAME: '$& Co' })).toBe(
    '$& Co, #{RESIDENT_NAME}: $0',
  );
  expect(reasonText(['A', 'B'], 'C')).toBe('A,B comment:C');
});
