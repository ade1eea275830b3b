/*
 * Builds a small world in dependency order: the community first, then its rooms, then the people
 * placed in them. Each add call returns the record that later calls need, so the order can't be
 * changed freely. The finished world is returned, and every call starts from an empty one.
 */
import { fill, placeIn } from '../subjects';
import { addAccount, addBox, addCommunity, addLink, addResident, addRoom, addSpace, addStaff } from './build';
import { emptyWorld } from './world';

/** The smallest community in which both roads, the staff's and the family's, can be walked. */
export const roads = () => {
  const world = emptyWorld();
  const court = addCommunity(world, 'Maple Court', 'staffed', {
    address: '18 Maple Street, Springfield',
    zipcode: '01103',
    email: 'frontdesk@maplecourt.example.com',
    phone_number: '+12025550100',
  });
  addStaff(world, court, 'admin', 'Dana Price', 'staff@example.com');

  const apartment = addRoom(world, court, '101');
  addRoom(world, court, '102');
  addSpace(world, court, 'Library');
  addBox(world, apartment, 'Living Room');

  const ann = addResident(world, court, 'Ann Lee', apartment, {
    mobile_number: '+12025550111',
    phone_number: '+12025550112',
    email: 'ann.lee@example.com',
    emergency_contact_name: 'Emily Lee',
    emergency_contact_number: '+12025550147',
    connect_code: 'ANN101',
  });
  addResident(world, court, 'Bob Hart');

  // The same number as Ann's emergency contact, so change both together.
  const emily = addAccount(world, 'Emily Lee', 'family@example.com', { mobile_number: '+12025550147' });
  addLink(world, emily, ann, { admin: true, nick_name: 'Mom', relation_family: 'Mom' });
  // Zero launches and no picture keep this account at its first sign-in.
  const newcomer = addAccount(world, 'Paul Lee', 'new@example.com', { picture: '', launch_count: 0 });
  addLink(world, newcomer, ann, { owner: true, admin: true });
  // Last, so that placeIn gets a world already holding the records above.
  fill('roads', placeIn(world));
  return world;
};
