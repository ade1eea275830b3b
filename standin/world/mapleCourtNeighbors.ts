/*
 * Adds two further communities to an existing world, one with staff and one for a family at home.
 * In both, the community comes first, then its rooms, then boxes and residents, since each step
 * takes a record made before it. The home family also gets a link between account and resident,
 * feeds, and a week of answered check-ins.
 */
import { addAccount, addBox, addCommunity, addLink, addResident, addRoom, addStaff } from './build';
import { addFeed, addReminder, addTile } from './buildCare';
import { at, iso } from './clock';
import type { World } from './world';

/** A second community of the same manager, whose requests go to an outside ticketing service. */
export const addBirchTerrace = (world: World) => {
  const terrace = addCommunity(world, 'Birch Terrace', 'staffed', {
    address: '4 Lake Road, Madison',
    zipcode: '53703',
    email: 'hello@birchterrace.example.com',
    phone_number: '+16085550120',
  });
  // The short zone name and the IANA zone have to change together. The helpers in the clock module
  // keep computing in America/New_York whatever stands here.
  Object.assign(terrace, { zone: 'CST', time_zone: 'America/Chicago', telsStatus: 'connected' });
  // The staffed package does not list this module; it goes with the telsStatus above and the tile
  // type below.
  terrace.modules.push('Tels');
  addStaff(world, terrace, 'manager', 'Priya Nair', 'manager@example.com');
  addTile(world, terrace, 'Repairs', [], { type: 'Tels' });
  const room = addRoom(world, terrace, 'A1');
  addBox(world, room, 'Living Room');
  addResident(world, terrace, 'Nora Lindqvist', room);
};

/** A family that has the service at home: the daughter owns it and is told about the Daily Check-In. */
export const addHomeFamily = (world: World) => {
  const community = addCommunity(world, 'VelmoraTV at Home', 'atHome', {
    email: 'hello@velmoratv.example.com',
    phone_number: '+12025550190',
  });
  const room = addRoom(world, community, '1', { display_name: 'Home' });
  const box = addBox(world, room, 'Living Room');
  const kitchen = addBox(world, room, 'Kitchen', { power_state: 0 });
  const joan = addResident(world, community, 'Joan Ellis', room, { phone_number: '+12025550161' });
  const claire = addAccount(world, 'Claire Ellis', 'home@example.com', { mobile_number: '+12025550162' });
  addLink(world, claire, joan, {
    owner: true,
    admin: true,
    nick_name: 'Mom',
    relation_family: 'Mom',
    permissions: { daily_checkin: true },
  });
  for (const { sub_room_id } of [box, kitchen]) {
    const place = world.subRooms.get(sub_room_id);
    if (place) addFeed(world, place, 6, sub_room_id === box.sub_room_id);
  }

  const checkin = addReminder(world, community, 'Good morning, Joan!', at(14, '10:00'), [`Resident:${joan.id}`], {
    message: 'Press + to let your family know you’re up.',
    daily_checkin: true,
    wellness_check: true,
    global: false,
    by_family: true,
    alert: 120,
    alert_frequency: 30,
    photo_ack: false,
    primary_admin_email: claire.email,
  });
  // Today is left out, so its check-in is still open. The answers come before the 10:00 run and
  // get earlier by five minutes a day: 08:45 seven days ago, 08:15 yesterday.
  for (let day = 7; day >= 1; day--) {
    world.executions.add({
      reminder_id: checkin.id,
      resident_id: joan.id,
      at: iso(at(day, '10:00')),
      status: 'RESIDENT_ACKNOWLEDGED',
      cleared_at: iso(at(day, `08:${10 + day * 5}`)),
      cleared_by: 'Joan Ellis',
      message: '',
      photo_status: '',
      picture: '',
    });
  }
};
