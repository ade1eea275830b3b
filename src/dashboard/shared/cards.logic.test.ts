import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';

import { buildCards, sortCards } from './cards.logic';

const apartment = (number: string, residents = ''): Room => ({ id: `r${number}`, type: 'Resident', number, residents });
const space = (display_name: string): Room => ({ id: display_name, type: 'Community', display_name });
const person = (name: string, number: string, more: Partial<LinkedResident> = {}): LinkedResident => ({
  id: name,
  name,
  room_id: number === '0' ? number : `r${number}`,
  ...more,
});

function shown(residents: LinkedResident[], rooms: Room[], staff = true) {
  const byId = Object.fromEntries(rooms.map((room) => [room.id, room]));
  return sortCards(buildCards(residents, rooms, byId, staff), byId).map(
    ({ type, display_lbl, display_name, room_id }) =>
      type === 'apartment' ? `empty ${byId[room_id]?.number}` : [display_lbl, display_name].filter(Boolean).join(' '),
  );
}

it('lists apartments as people count them and community spaces last', () => {
  const rooms = [
    space('Library'),
    ...['A10', '101', 'A2', '10', '2'].map((number) => apartment(number)),
    space('Art Room'),
  ];
  expect(shown([], rooms)).toEqual([
    'empty 2',
    'empty 10',
    'empty 101',
    'empty A2',
    'empty A10',
    'Art Room',
    'Library',
  ]);
});

it('puts residents in the place of their apartment, couples in the order of the list', () => {
  const rooms = [
    apartment('7', 'Eve'),
    apartment('5'),
    apartment('3', 'Bea, Al'),
    apartment('9', 'Somebody not listed'),
  ];
  const residents = [person('Eve', '7'), person('Bea', '3'), person('Al', '3'), person('Bob', '0'), person('', '6')];
  expect(shown(residents, [...rooms, apartment('6')])).toEqual(['3 Bea', '3 Al', 'empty 5', '6', '7 Eve']);
});

it('shows a family its own residents by nickname', () => {
  const residents = [person('Ann', '2', { nick_name: 'Mom' }), person('Joe', '1'), person('Bob', '0')];
  expect(shown(residents, [apartment('1', 'Joe'), apartment('2', 'Ann'), apartment('3')], false)).toEqual([
    'Joe',
    'Mom',
  ]);
});
