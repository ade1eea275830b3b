import { ok, refuse, type Call, type Route } from '../http/route';
import { billingOf, endsIn, offered, offers, termsOf } from '../world/billing';
import { removeLink } from '../world/chat';
import { seconds } from '../world/clock';
import { boxesIn } from '../world/rooms';

const NOT_YOURS = 'This membership belongs to someone else.';

const ownPlan = ({ world, user, input }: Call) =>
  billingOf(world, user).plans.find(({ plan_id }) => plan_id === input.plan_id) ?? refuse(403, NOT_YOURS);

const account = ({ world, user }: Call) => {
  const { plans, ...rest } = billingOf(world, user);
  return {
    email: plans.length ? user.email : null,
    plans: plans.map(({ new_plan: _later, ...plan }) => plan),
    ...rest,
  };
};

/** The plan changes when it is next billed; a change to what it is already takes the other one back. */
const schedule = (call: Call) => {
  const plan = ownPlan(call);
  const offer = offered(call.input.new_service_plan_id);
  if (!offer || plan.status !== 'active') return { error_message: 'This plan can’t be changed.' };
  const same = String(plan.service_plan_id) === String(offer.id);
  plan.new_plan = same ? undefined : offer;
  plan.scheduled_plan_change = !same;
  return ok;
};

const scheduled = (call: Call) => {
  const { new_plan } = ownPlan(call);
  return { success: Boolean(new_plan), new_plan: new_plan ? termsOf(new_plan) : null };
};

const allIn = offers.find((offer) => offer.is_lifetime)!;

const upgrade = (call: Call) => {
  const plan = ownPlan(call);
  if (plan.all_in) return { error_message: 'This plan is All-In already.' };
  Object.assign(plan, termsOf(allIn), {
    all_in: true,
    payment_status: 'success',
    end_date: null,
    scheduled_plan_change: false,
    new_plan: undefined,
  });
  billingOf(call.world, call.user).payments.unshift({
    date: seconds(),
    billing_reason: 'manual',
    amount_due: allIn.amount,
    paid: true,
    attempted: true,
    next_payment_attempt: null,
    period_start: 0,
    period_end: 0,
    number: 'VT-ALL-IN',
  });
  return ok;
};

/** The provider's tokens end in the card's last digits; 4444 is the card that the bank refuses. */
const replaceCard = ({ world, user, input }: Call) => {
  const billing = billingOf(world, user);
  const last4 = input.token?.slice(-4) ?? '';
  if (!billing.plans.length) return refuse(403, NOT_YOURS);
  if (!/^\d{4}$/.test(last4) || last4 === '4444') return { success: false, error: 'The card was declined.' };
  const name = `${user.first_name} ${user.last_name}`;
  billing.cards = [{ brand: 'Visa', card_id: `card-${last4}`, exp_month: 12, exp_year: 2031, last4, name }];
  for (const payment of billing.payments) payment.paid = true;
  for (const plan of billing.plans.filter(({ payment_status }) => payment_status === 'failure'))
    Object.assign(plan, { payment_status: 'success', end_date: endsIn(30) });
  return ok;
};

const cancel = (call: Call) => {
  const plan = ownPlan(call);
  Object.assign(plan, { status: 'cancelled', scheduled_plan_change: false, new_plan: undefined });
  return ok;
};

/** Nobody reaches the TV any more; the session goes on until the sign-out. */
const deleteMembership = ({ world, user, input }: Call) => {
  const billing = billingOf(world, user);
  if (!billing.plans.some(({ switch_id }) => switch_id === input.switch_id)) return refuse(403, NOT_YOURS);
  billing.plans = billing.plans.filter(({ switch_id }) => switch_id !== input.switch_id);
  if (!billing.plans.length) Object.assign(billing, { cards: [], payments: [] });
  const roomId = world.boxes.get(input.switch_id)?.room_id;
  for (const resident of world.residents.all().filter(({ room_id }) => room_id === roomId))
    for (const link of world.links.where({ resident_id: resident.id })) removeLink(world, link);
  return ok;
};

const boxesOfMembership = ({ world, input }: Call) => {
  const roomId = world.residents.get(input.resident_id)?.room_id ?? '0';
  return {
    data:
      roomId === '0'
        ? []
        : boxesIn(world, roomId).map((box) => ({
            switch_id: box.id,
            switch_pin: box.pin,
            facility_sub_room_id: box.sub_room_id,
          })),
  };
};

export const servicePlanRoutes: Route[] = [
  ['GET /account/details/v3', 'user', account],
  ['GET /users/get_plans', 'user', { success: true, items: offers }],
  ['POST /api/subscription/schedule', 'user', schedule],
  ['GET /api/subscription/schedule', 'user', scheduled],
  [
    'GET /api/subscription/get_upgrade_to_all_in_amount',
    'user',
    (call: Call) => (ownPlan(call).all_in ? { error_message: 'All-In already.' } : { chargeable_amount: '449.00' }),
  ],
  ['POST /api/subscription/upgrade_to_all_in', 'user', upgrade],
  ['POST /api/subscription/create_user_card', 'user', replaceCard],
  ['POST /api/subscription/cancel_plan_ec', 'user', cancel],
  ['GET /elder_care/residents/room_membership_ids', 'user', boxesOfMembership],
  ['POST /elder_care/residents/delete_membership', 'user', deleteMembership],
];
