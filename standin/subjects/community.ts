import { addBox, addCommunity, addResident, addRoom, addStaff } from '../world/build';
import type { Place } from './subject';

export const community = {
  /** A second community of the same manager. */
  mapleCourt: ({ world }: Place) => {
    const terrace = addCommunity(world, 'Birch Terrace', 'staffed', {
      address: '4 Lake Road, Madison',
      zipcode: '53703',
      email: 'hello@birchterrace.example.com',
      phone_number: '+16085550120',
    });
    Object.assign(terrace, { zone: 'CST', time_zone: 'America/Chicago', telsStatus: 'connected' });
    terrace.modules.push('Tels');
    addStaff(world, terrace, 'manager', 'Priya Nair', 'manager@example.com');
    const room = addRoom(world, terrace, 'A1');
    addBox(world, room, 'Living Room');
    addResident(world, terrace, 'Nora Lindqvist', room);
  },
};
