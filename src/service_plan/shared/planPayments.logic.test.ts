import { allInPaymentFailed } from './planPayments.logic';

it('sums up a partner customer’s payments only when both plans are there', () => {
  const lifetime = { plan_title: 'One-Time Charge', payment_status: 'success', end_date: '01/31/2030' } as const;
  const partner = {
    plan_title: 'Skarvel Only Annual Billing',
    payment_status: 'failure',
    end_date: '06/30/2027',
  } as const;
  expect(allInPaymentFailed([lifetime])).toEqual({});
  expect(allInPaymentFailed([lifetime, partner])).toEqual({
    lifetimePlanPaymentStatus: 'success',
    skarvelPlanPaymentStatus: 'failure',
    endDate: '06/30/2027',
  });
});
