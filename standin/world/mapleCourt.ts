import { addAccount, addBox, addLink, addResident, addRoom, addSpace, addStaff } from './build';
import { aCall, addFeed, addTalk, addWellnessCheck, aPhoto } from './buildCare';
import { addBirchTerrace, addHomeFamily } from './mapleCourtNeighbors';
import { addCommunityLife } from './mapleCourtLife';
import { familyContactId, privateRoom, residentContactId, staffContactId } from './chat';
import { at, wallClock } from './clock';
import { roads } from './roads';
import type { Account, Box, Community, Resident } from './records';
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

const addFamilies = (world: World, named: (name: string) => Resident, emily: Account) => {
  const ann = named('Ann Lee');
  const daniel = addAccount(world, 'Daniel Lee', 'daniel@example.com', { mobile_number: '+12025550148' });
  addLink(world, daniel, ann, { nick_name: 'Mom', relation_family: 'Mom', invited_by: emily.id });
  const marcus = addAccount(world, 'Marcus Holt', 'family2@example.com', { mobile_number: '+12025550149' });
  addLink(world, marcus, named('Grace Holt'), {
    admin: true,
    owner: true,
    nick_name: 'Grandma',
    relation_family: 'Grandma',
  });
  addLink(world, marcus, named('Henry Odell'), { nick_name: 'Uncle Henry', relation_family: 'Uncle' });
  const lucia = addAccount(world, 'Lucia Marin', 'lucia@example.com');
  addLink(world, lucia, named('Rosa Marin'), { admin: true, relation_family: 'Mom', nick_name: 'Mamá' });

  const annAndEmily = privateRoom(world, ann.community_id, [familyContactId(emily.id), residentContactId(ann.id)]);
  addTalk(
    world,
    annAndEmily,
    ann,
    'Emily Lee',
    [
      [8700, 'us', '', aCall(8700, 24)],
      [5790, 'us', 'We planted the tulips you picked. Look!'],
      [5788, 'us', '', aPhoto('garden')],
      [5700, 'resident', 'They are lovely. Thank you, dear.'],
      [2890, 'us', '', aCall(2890, 17)],
      [1500, 'us', '', aPhoto('dog')],
      [1490, 'us', 'Biscuit says hello. We’ll visit on Sunday!'],
      [190, 'resident', '', aCall(190, 0, 'notanswered')],
      [185, 'resident', 'Could you bring the blue album on Sunday?'],
      [64, 'resident', 'And some of your lemon cake, please.'],
    ],
    3,
  );
  world.goals.add({
    account_id: emily.id,
    resident_id: ann.id,
    message_type: 'video_call',
    start_date: wallClock(at(20, '17:00')),
    disable: false,
    repeat: {
      type: 'Custom',
      custom_data: { frequency: 'Weekly', every: 1, weekly_days: ['Monday', 'Wednesday', 'Sunday'] },
    },
  });

  const grace = named('Grace Holt');
  addTalk(
    world,
    privateRoom(world, grace.community_id, [familyContactId(marcus.id), residentContactId(grace.id)]),
    grace,
    'Marcus Holt',
    [
      [3100, 'us', 'Happy birthday, Grandma!'],
      [3098, 'us', '', aPhoto('cake')],
      [3000, 'resident', 'Thank you, my darling! What a cake.'],
      [400, 'resident', 'Are you still coming on Saturday?'],
    ],
    1,
  );
};

const addStaffChats = (world: World, court: Community, named: (name: string) => Resident) => {
  const talk = (name: string, lines: Parameters<typeof addTalk>[4], unread: number) => {
    const resident = named(name);
    addTalk(
      world,
      privateRoom(world, court.id, [staffContactId(court.id), residentContactId(resident.id)]),
      resident,
      'Dana Price',
      lines,
      unread,
    );
  };
  talk(
    'Ann Lee',
    [
      [1700, 'us', 'The book club meets at 3 today, in the Library.'],
      [1640, 'resident', 'I’ll be there.'],
      [110, 'resident', 'Is there yoga tomorrow?'],
    ],
    1,
  );
  talk(
    'Walter Finch',
    [
      [2600, 'us', 'We’ll come by to look at your Console this afternoon.'],
      [260, 'resident', '', aCall(260, 0, 'notanswered')],
    ],
    1,
  );
  talk(
    'Henry Odell',
    [
      [900, 'us', 'Your package is at the front desk.'],
      [330, 'resident', 'Thank you.'],
      [325, 'resident', 'Could someone bring it up?'],
      [80, 'resident', 'It’s the one from my daughter.'],
      [75, 'resident', 'Please call me back.', { message_type: 'callback_request' }],
    ],
    4,
  );
  talk('Irene Cole', [[4300, 'us', '', aCall(4300, 6)]], 0);
};

/** A lived-in week: who calls whom, what broke, what is planned, and two neighboring communities. */
export const mapleCourt = () => {
  const world = roads();
  const [court] = world.communities.all();
  const emily = world.accounts.find({ email: 'family@example.com' });
  if (!court || !emily) throw new Error('The smallest community is missing.');
  const named = (name: string) => {
    const resident = world.residents.find({ name });
    if (!resident) throw new Error(`There is no resident ${name}.`);
    return resident;
  };

  addStaff(world, court, 'staff', 'Tom Alvarez', 'tom@example.com');
  addStaff(world, court, 'manager', 'Priya Nair', 'manager@example.com');
  addStaff(world, court, 'staff', 'Ruth Adler', 'ruth@example.com', { confirmed_at: null });

  const home = world.rooms.find({ number: '101' });
  const bedroom = home && world.subRooms.get(addBox(world, home, 'Bedroom', { power_state: 0 }).sub_room_id);
  if (bedroom) addFeed(world, bedroom, 3, false);
  addApartments(world, court);
  addFamilies(world, named, emily);
  addStaffChats(world, court, named);
  addWellnessCheck(world, court, ['Irene Cole', 'Leo Brandt', 'Mei Tanaka', 'Farida Rahmani'].map(named), []);
  for (const name of ['Grace Holt', 'Rosa Marin', 'Henry Odell']) {
    const place = world.subRooms.find({ room_id: named(name).room_id });
    if (place) addFeed(world, place, 3);
  }
  addCommunityLife(world, court, named);
  addBirchTerrace(world);
  addHomeFamily(world);
  return world;
};
