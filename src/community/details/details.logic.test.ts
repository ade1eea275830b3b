import { schemaErrors } from '@/ui/forms/schemaErrors';

import { groupedPhone, schema, startOf } from './details.logic';

test.each([
  ['', ''],
  ['202', '(202'],
  ['2025', '(202) 5'],
  ['(202) 555-01', '(202) 555-01'],
  ['202.555.0100', '(202) 555-0100'],
  ['(202) 555-01007', undefined],
])('the typed number "%s" shows as %p', (typed, shown) => expect(groupedPhone(typed)).toBe(shown));

const record = { id: '12', facility_id: '12', name: 'Maple Court', pic_uri: '', assist_report_time: -1 } as const;

test.each([
  ['+12025550100', '(202) 555-0100'],
  ['+919876543210', '+919876543210'],
  [null, ''],
])('the stored number %p shows as "%s", and can be saved so', (phone_number, shown) => {
  const details = startOf({ ...record, address: '18 Maple Street', phone_number });
  expect(details.phone_number).toBe(shown);
  expect(schemaErrors(schema, details)).toEqual({});
});

test('what is missing or wrong is named', () => {
  const details = { ...startOf(record), name: ' ', phone_number: '(202) 555', email: 'maple@court' };
  expect(schemaErrors(schema, details)).toEqual({
    name: 'Community name is required',
    address: 'Address is required',
    phone_number: 'Phone Number is not valid.',
    email: 'Email must be a valid email',
  });
});
