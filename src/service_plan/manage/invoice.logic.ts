/*
 * Turns an invoice into the texts of its row. Whether it failed is worked out first, as that sets
 * both the word after the total and whether a period is shown.
 */
import type { payment } from '@/core/records/billing';
import type { Seconds } from '@/core/records/common';
import { DateLib } from '@/core/time/dates';

import { dollars } from '../shared/money.logic';

const DAY = 'MM/DD/YYYY';
/**
 * Seconds may come as text, hence `Number`; a day that isn't valid gives an empty text.
 */
const dayOf = (seconds: Seconds | string | undefined) => {
  const day = DateLib.unix(Number(seconds));
  return day.isValid() ? day.format(DAY) : '';
};

/** A charge was tried, and none will be tried again. */
const isFailed = ({ attempted, paid, next_payment_attempt }: payment) =>
  attempted === true && paid === false && next_payment_attempt === null;

/** What stands in the row of an invoice. */
export function invoiceRow(invoice: payment, notes: readonly string[]) {
  const { billing_reason, amount_due = 0, paid, period_start, period_end, number = '' } = invoice;
  const failed = isFailed(invoice);
  const first = billing_reason === 'subscription_create';
  // FAILED needs `next_payment_attempt` to be exactly null: an unpaid invoice where it is
  // undefined stays DUE.
  const state = paid ? 'PAID' : failed ? 'FAILED' : 'DUE';
  return {
    date: `${dayOf(invoice.date)}:`,
    total: first && amount_due === 0 ? `${dollars(0)} - First month free` : `Total: ${dollars(amount_due)} - ${state}`,
    notes: first || amount_due === 0 ? [] : notes,
    period: !period_end || failed ? 'NA' : `${dayOf(period_start)} - ${dayOf(period_end)}`,
    number,
  };
}
