/*
 * Fills the cancellation texts, picks the terms that fit the fixed refund of zero, and joins the
 * reasons.
 */
import { fill } from '@/core/text/fill';

import { dollars } from '../shared/money.logic';

interface Names {
  RESIDENT_NAME?: string;
  PLAN_TYPE?: string;
  BILLING_END_DATE?: string;
}

/** The app asks for no refund, so that there never is one. */
const REFUND = { amount: 0, trial_period: false };

export const fillPlanText = (text: string | undefined, names: Names) =>
  fill(text, { ...names, BILLING_AMOUNT: dollars(REFUND.amount) });

type Flag = boolean | number | null;

export interface Term {
  text?: string;
  bold?: string[];
  linkText?: string;
  popup_text?: string;
  active?: Flag;
  refund?: Flag;
  trial_period?: Flag;
}

/**
 * A missing or null flag matches neither way, so a term without flags stays hidden. A flag of 0
 * matches false: refund 0 with trial_period 0 is shown, refund 1 alone is not.
 */
const matches = (flag: Flag | undefined, wanted: boolean) => flag != null && Boolean(flag) === wanted;

/** Which terms hold for this refund. */
export const isShown = ({ active, refund, trial_period }: Term) =>
  Boolean(active) ||
  matches(refund, REFUND.amount > 0) ||
  (matches(refund, REFUND.amount === 0) && matches(trial_period, REFUND.trial_period));

export const reasonText = (reasons: readonly string[], comment: string) => `${reasons.join(',')} comment:${comment}`;
