import { addBox, addResident, addRoom } from './build';
import { roads } from './roads';

const FIRST = [
  'Ada',
  'Ben',
  'Clara',
  'David',
  'Edith',
  'Frank',
  'Gloria',
  'Harold',
  'Ida',
  'James',
  'Karen',
  'Louis',
  'Mabel',
  'Norman',
  'Olive',
  'Paul',
];
const LAST = [
  'Adams',
  'Baker',
  'Clark',
  'Diaz',
  'Evans',
  'Foster',
  'Green',
  'Hughes',
  'Ito',
  'Jensen',
  'Kelly',
  'Lopez',
  'Moore',
  'Nolan',
  'Ortiz',
];

/** A community of 2,000 apartments with a TV box in each, to measure with. */
export const bigCourt = () => {
  const world = roads();
  const [court] = world.communities.all();
  for (let index = world.rooms.where({ type: 'Resident' }).length; court && index < 2000; index++) {
    const room = addRoom(world, court, String(1000 + index));
    addBox(world, room, 'Living Room', { power_state: index % 3 === 0 ? 0 : 1 });
    addResident(world, court, `${FIRST[index % FIRST.length]} ${LAST[index % LAST.length]}`, room, { picture: '' });
  }
  return world;
};
