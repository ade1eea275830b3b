/*
 * Each address here holds a letter, so these rows test the `EMAIL` branch and never the phone
 * pattern.
 */
import { canReceiveCode } from './address.logic';

test.each([
  ["o'brien@example.com", true],
  ['a&b@example.com', true],
  ['ann.lee+tv@mail.example.com', true],
  ['ann lee@example.com', false],
  ['ann@example', false],
  ['ann..lee@example.com', false],
  ['<ann@example.com>', false],
])('%s', (address, valid) => expect(canReceiveCode(address)).toBe(valid));
