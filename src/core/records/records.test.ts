import { allInPaymentFailed } from './planPayments';
import type { switchStateDoc } from './rooms';
import { getModifiedState } from './tvBox';

it.each<[switchStateDoc | undefined, number | undefined]>([
  [undefined, undefined],
  [{ video_camera_connected: 1 }, 1],
  [{ video_camera_connected: 0, camera_info: { model: 'C1' } }, 1],
  [{ video_camera_connected: 0, camera_info: {} }, 0],
  [{ camera_info: null }, 0],
])('tells from %j whether the box has its camera', (doc, connected) =>
  expect(getModifiedState(doc)?.video_camera_connected).toBe(connected),
);

it('sums up a partner customer’s payments only when both plans are there', () => {
  const lifetime = { plan_title: 'One-Time Charge', payment_status: 'success', end_date: '01/31/2030' } as const;
  const partner = { plan_title: 'Skarvel Only Annual Billing', payment_status: 'failure', end_date: '06/30/2027' } as const;
  expect(allInPaymentFailed([lifetime])).toEqual({});
  expect(allInPaymentFailed([lifetime, partner])).toEqual({
    lifetimePlanPaymentStatus: 'success',
    skarvelPlanPaymentStatus: 'failure',
    endDate: '06/30/2027',
  });
});
