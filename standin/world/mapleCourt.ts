import { fill, placeIn } from '../subjects';
import { addBox, addResident, addRoom, addSpace, addStaff } from './build';
import type { Box, Community } from './records';
import { roads } from './roads';
import type { World } from './world';

/** Who lives where, and what is different about their TV boxes. */
const apartments: [
  number: string,
  name: string,
  boxes: [place: string, state?: Record<string, unknown>, box?: Partial<Box>][],
][] = [
  [
    '103',
    'Grace Holt',
    [
      [
        'Living Room',
        { remote_battery_level: 12, remote_control_details: { rcu_conn_state: 5, rcu_variant: 9, battery_level: 12 } },
      ],
    ],
  ],
  ['104', 'Walter Finch', [['Living Room', { power_state: -1 }, { online: false }]]],
  ['105', 'Rosa Marin', [['Living Room'], ['Bedroom', { video_camera_connected: 0, camera_info: {}, msp_status: 3 }]]],
  ['106', 'Henry Odell', [['Living Room', { power_state: 0 }]]],
  [
    '107',
    'Irene Cole',
    [['Living Room', { remote_control_details: { rcu_conn_state: 3, rcu_variant: 9, battery_level: 60 } }]],
  ],
  ['108', 'Leo Brandt', [['Living Room', { release_version: 'v7.4.1', model: 'Quon', board_revision: 'K4' }]]],
  ['109', '', [['Living Room', { power_state: -1 }, { online: false }]]],
  ['110', 'Mei Tanaka', [['Living Room', { power_state: 0 }]]],
  ['111', 'Samuel Okoye', [['Living Room']]],
  ['112', 'Farida Rahmani', [['Living Room', { power_state: 0 }]]],
  ['113', 'George Whitaker', []],
];

const addApartments = (world: World, court: Community) => {
  for (const [number, name, boxes] of apartments) {
    const room = addRoom(world, court, number);
    for (const [place, state, box] of boxes) addBox(world, room, place, state, box);
    const phone = `+1202555${number}`.padEnd(12, '0');
    if (name)
      addResident(world, court, name, room, {
        phone_number: phone,
        email: `${name.toLowerCase().replace(' ', '.')}@example.com`,
      });
  }
  const dining = addSpace(world, court, 'Dining Room');
  addBox(world, dining, 'Dining Room');
  const library = world.rooms.find({ display_name: 'Library' });
  if (library) addBox(world, library, 'Reading Corner');
};

/** A lived-in week: who calls whom, what broke, what is planned, and two neighboring communities. */
export const mapleCourt = () => {
  const world = roads();
  const place = placeIn(world);
  const { court } = place;
  addStaff(world, court, 'staff', 'Tom Alvarez', 'tom@example.com');
  addStaff(world, court, 'manager', 'Priya Nair', 'manager@example.com');
  addStaff(world, court, 'staff', 'Ruth Adler', 'ruth@example.com', { confirmed_at: null });
  const home = world.rooms.find({ number: '101' });
  if (home) addBox(world, home, 'Bedroom', { power_state: 0 });
  addApartments(world, court);
  fill('mapleCourt', place);
  return world;
};
