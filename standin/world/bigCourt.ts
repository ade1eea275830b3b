import { addAccount, addBox, addLink, addResident, addRoom } from './build';
import { addGroup } from './buildCare';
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

/** A community of 2,000 apartments with a TV box in each, relatives and care settings, to measure with. */
export const bigCourt = () => {
  const world = roads();
  const [court] = world.communities.all();
  for (let index = world.rooms.where({ type: 'Resident' }).length; court && index < 2000; index++) {
    const room = addRoom(world, court, String(1000 + index));
    addBox(world, room, 'Living Room', { power_state: index % 3 === 0 ? 0 : 1 });
    const name = `${FIRST[index % FIRST.length]} ${LAST[index % LAST.length]}`;
    const resident = addResident(world, court, name, room, { picture: '' });
    if (index % 4 === 0) {
      const relative = `${FIRST[(index / 4) % FIRST.length]} ${LAST[index % LAST.length]}`;
      addLink(world, addAccount(world, relative, `relative${index}@example.com`, { picture: '' }), resident);
    }
  }
  const residents = court ? world.residents.where({ community_id: court.id }) : [];
  for (const [place, name] of ['Independent Living', 'Assisted Living', 'Memory Care'].entries()) {
    const members = residents.filter((_, index) => index % 4 === place);
    if (court) addGroup(world, court, name, '', members, { care_setting: true });
  }
  return world;
};
