import { addBox, addCommunity, addResident, addRoom, addStaff } from '../world/build';
import type { Role } from '../world/records';
import { settingsOf } from '../world/world';
import type { Desk, Place } from './subject';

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

  orders: ({ service }: Desk) => ({
    /** Changes what staff may do, such as { permission: 'facility_settings' }, from their next start on. */
    permit: ({
      role = 'staff',
      permission,
      allowed = true,
    }: {
      role?: Role;
      permission: string;
      allowed?: boolean;
    }) => {
      settingsOf(service.world, 'permissions', role)[permission] = String(allowed);
    },

    /** Changes the record of the first community, such as { dnd_start: null }. */
    community: (fields: Record<string, unknown>) => {
      Object.assign(service.world.communities.all()[0]!.settings, fields);
    },

    /** Adds an account that works for the first community. */
    addStaff: ({ name, email, role = 'staff' }: { name: string; email: string; role?: Exclude<Role, 'relative'> }) => {
      addStaff(service.world, service.world.communities.all()[0]!, role, name, email);
    },
  }),
};
