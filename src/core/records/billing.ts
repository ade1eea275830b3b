import type { Id, Seconds } from './common';

export type card = {
  brand: string;
  card_id: string;
  exp_month: number;
  exp_year: number;
  last4: string;
  name?: string | null;
};

/** A subscription. The texts are null until the real record has arrived. */
export type plan = {
  plan_id: string | null;
  service_plan_id: Id | null;
  /** The TV box that it pays for. */
  mac_ethernet: string | null;
  switch_id: Id | null;
  plan_title: string | null;
  plan_long_title: string | null;
  plan_short_desc: string | null;
  plan_long_desc: string | null;
  can_change: boolean;
  status: 'active' | 'cancelled' | null;
  payment_status: 'success' | 'failure';
  amount: number | null;
  /** Cents. */
  plan_amount: number | null;
  /** "MM/DD/YYYY" */
  end_date: string | null;
  scheduled_plan_change: boolean | null;
  /** What it changes to at the end of the billing cycle, as far as that is known; the app adds it. */
  new_plan?: PlanOnOffer | null;
  on_trial: boolean | null;
  all_in: boolean | null;
};

export type PlanOnOffer = {
  service_plan_id: Id | null;
  plan_title: string | null;
  plan_long_title?: string | null;
  plan_short_desc?: string | null;
  plan_long_desc: string | null;
  /** Cents. */
  plan_amount: number | null;
};

export type payment = {
  date?: Seconds | string;
  /** "subscription_create": the first invoice of a subscription. */
  billing_reason?: string;
  amount_due?: number;
  paid?: boolean;
  attempted?: boolean;
  /** Null: no further attempt. */
  next_payment_attempt?: Seconds | null;
  period_start?: Seconds;
  /** 0: no period. */
  period_end?: Seconds;
  number?: string;
};

/** A family's billing record. Without the field `email` none has arrived yet; null: the user pays for nobody. */
export type servicePlan = { email?: string | null; cards: Partial<card>[]; plans: plan[]; payments: payment[] };

export type membershipDetails = { switch_id: Id; switch_pin?: string; facility_sub_room_id?: Id };

/** A plan on offer. In its texts, a backslash followed by "n" stands for a line break. */
export type planOption = {
  id: Id;
  title: string;
  /** The price, a blank, the billing period. */
  short_desc?: string;
  long_title?: string;
  disc_text?: string | null;
  amount?: number;
  is_lifetime?: boolean;
};
