import { appStore } from '@/core/store/appStore';
import { localService, signIn } from '@/testing/localService';

import { loadBillingRecord } from './billingRecord';
import { moveMoney, oncePressed } from './moneyAction';
import { proofs } from './proof.logic';
import { servicePlanApi } from './servicePlanApi';

jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));
jest.mock('@/core/time/wait', () => ({ wait: async () => {} }));

const standin = localService('maple-court');

/** The five requests, each with how the record shows that it was done. */
async function moves() {
  const record = (await loadBillingRecord())!;
  const { plan_id, switch_id } = record.plans[0] as { plan_id: string; switch_id: string };
  return {
    'a new card': {
      path: '/api/subscription/create_user_card',
      request: () => servicePlanApi.createUserCard({ resident_id: '214', token: 'tok_1111' }),
      shows: proofs.newCard(record, '1111'),
    },
    'a change': {
      path: '/api/subscription/schedule',
      request: () => servicePlanApi.updatePlan({ newPlanId: '2', planId: plan_id }),
      shows: proofs.change(plan_id, '2'),
    },
    'an upgrade': {
      path: '/api/subscription/upgrade_to_all_in',
      request: () => servicePlanApi.changeToAllIn(plan_id),
      shows: proofs.allIn(switch_id),
    },
    'a cancellation': {
      path: '/api/subscription/cancel_plan_ec',
      request: () => servicePlanApi.cancelPlan({ plan_id, reason: '' }),
      shows: proofs.cancellation(plan_id),
    },
    'a deletion': {
      path: '/elder_care/residents/delete_membership',
      request: () => servicePlanApi.deleteMembership({ switch_id, reason: '' }),
      shows: proofs.deletion(switch_id),
    },
  };
}

beforeAll(() => signIn('home@example.com'));

test.each(['a new card', 'a change', 'an upgrade', 'a cancellation', 'a deletion'] as const)(
  'after %s without an answer the billing record tells what came of it, and nothing is sent twice',
  async (name) => {
    const { control } = standin;
    await control.reset();
    const { path, ...move } = (await moves())[name];
    const method = 'POST';
    const sent = async () =>
      (await control.requests()).filter((request) => request.method === method && request.path === path).length;

    await control.fail({ path, method, status: 503, times: 1 });
    expect(await moveMoney<object>(move)).toBe('refused');

    await control.fail({ path, method, lost: true, times: 1 });
    await control.fail({ path: '/account/details/v3', status: 500 });
    expect(await moveMoney<object>(move)).toBe('unknown');
    expect(appStore.getState().servicePlan.servicePlan.email).toBeUndefined();
    expect(await sent()).toBe(2);
    await control.clearFaults();

    await control.reset();
    await control.fail({ path, method, lost: true, times: 1 });
    expect(await moveMoney<object>(move)).toBe('done');
    expect(await sent()).toBe(1);
  },
);

test.each([
  ['has come', '1111', 'success', 'success', true],
  ['isn’t there', '2222', 'failure', 'success', false],
  ['was there when nothing was open', '4242', 'success', 'success', undefined],
  ['was there, and has paid what was open', '4242', 'failure', 'success', true],
  ['was there, and the payment failed again', '4242', 'failure', 'failure', false],
])('a card that %s', (_, last4, before, after, expected) => {
  const record = (payment_status: string, ...cards: string[]) =>
    ({ cards: cards.map((digits) => ({ card_id: digits, last4: digits })), plans: [{ payment_status }] }) as never;
  expect(proofs.newCard(record(before, '4242'), last4)(record(after, '4242', '1111'))).toBe(expected);
});

test('what a plan will change to isn’t guessed: neither after a lost answer, nor while the new record is awaited', async () => {
  const { control } = standin;
  await control.reset();
  const { path, ...change } = (await moves())['a change'];
  await control.fail({ path, method: 'GET', status: 500 });
  await control.fail({ path, method: 'POST', lost: true, times: 1 });
  expect(await moveMoney<object>(change)).toBe('unknown');

  await loadBillingRecord();
  expect(await moveMoney<object>(change)).toBe('done');
  expect(appStore.getState().servicePlan.servicePlan.email).toBeUndefined();
});

test('while one thing about money is under way, a second does nothing', async () => {
  const work = jest.fn(async () => {});
  await Promise.all([oncePressed(work), oncePressed(work)]);
  await oncePressed(work);
  expect(work).toHaveBeenCalledTimes(2);
});
