import { ok, type Call, type Route } from '../http/route';
import { now } from '../world/clock';
import { boxesIn } from '../world/rooms';
import { settingsOf } from '../world/world';

const offers = [
  {
    id: '1',
    title: 'Monthly Plan',
    short_desc: '$39 a month',
    long_title: 'Everything in VelmoraTV.\\nCancel at any time.',
    disc_text: '',
    amount: 3900,
    is_lifetime: false,
  },
  {
    id: '2',
    title: 'Annual Plan',
    short_desc: '$390 a year',
    long_title: 'Everything in VelmoraTV.\\nTwo months free.',
    disc_text: 'Save\\n$78',
    amount: 39000,
    is_lifetime: false,
  },
];

const planFor = (boxId: string, mac: string) => ({
  plan_id: `plan-${boxId}`,
  service_plan_id: '1',
  switch_id: boxId,
  mac_ethernet: mac,
  plan_title: 'Monthly Plan',
  plan_long_title: 'Monthly Plan',
  plan_short_desc: '$39 a month',
  plan_long_desc: 'Everything in VelmoraTV.',
  can_change: true,
  status: 'active',
  payment_status: 'success',
  amount: 3900,
  plan_amount: 3900,
  end_date: now().plus({ days: 18 }).toFormat('MM/dd/yyyy'),
  scheduled_plan_change: false,
  on_trial: false,
  all_in: false,
});

const ownBoxes = ({ world, user }: Call) =>
  world.links
    .where({ account_id: user.id, owner: true })
    .flatMap((link) => world.residents.get(link.resident_id) ?? [])
    .filter((resident) => resident.room_id !== '0')
    .flatMap((resident) => boxesIn(world, resident.room_id));

const account = (call: Call) => ({
  email: call.user.email,
  plans: ownBoxes(call).map((box) => ({
    ...planFor(box.id, box.mac_ethernet),
    ...settingsOf(call.world, 'plan', `plan-${box.id}`),
  })),
  cards:
    ownBoxes(call).length > 0
      ? [
          {
            brand: 'Visa',
            card_id: 'card-1',
            exp_month: 8,
            exp_year: 2029,
            last4: '4242',
            name: `${call.user.first_name} ${call.user.last_name}`,
          },
        ]
      : [],
  payments: [],
});

export const servicePlanRoutes: Route[] = [
  ['GET /account/details/v3', 'user', account],
  ['GET /users/get_plans', 'user', { success: true, items: offers }],
  ['POST /api/subscription/schedule', 'user', ok],
  ['GET /api/subscription/schedule', 'user', { success: false, new_plan: null }],
  ['GET /api/subscription/get_upgrade_to_all_in_amount', 'user', { chargeable_amount: 0 }],
  ['POST /api/subscription/upgrade_to_all_in', 'user', ok],
  ['POST /api/subscription/create_user_card', 'user', ok],
  [
    'POST /api/subscription/cancel_plan_ec',
    'user',
    (call: Call) => {
      if (account(call).plans.some((plan) => plan.plan_id === call.input.plan_id))
        settingsOf(call.world, 'plan', call.input.plan_id).status = 'cancelled';
      return ok;
    },
  ],
  [
    'GET /elder_care/residents/room_membership_ids',
    'user',
    ({ world, input }: Call) => {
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
    },
  ],
  ['POST /elder_care/residents/delete_membership', 'user', ok],
];
