/*
 * Fills a community with groups, a group conversation, reminders, requests to staff, documents, a
 * web page and two health series. addCommunityLife creates the groups first, because the book
 * club's chat room and id are needed further down, then hands over to addPlans and addRequests.
 * Residents come in through the named lookup and staff accounts through their email, so both have
 * to be in the world beforehand. Dates are counted from the clock's present, so setClock has to
 * run before this, not after.
 */
import { addAssistRequest } from './assist';
import { addGroup, addReminder, addTile } from './buildCare';
import { addMessage, groupRoom, residentContactId, staffContactId } from './chat';
import { at, iso, minutesAgo, seconds, wallClock } from './clock';
import type { Community, Resident } from './records';
import { settingsOf, type World } from './world';

const addPlans = (world: World, court: Community, ann: Resident, bookClub: string) => {
  // With no targets listed, send_to addresses the residents as a whole; the other reminders name
  // theirs as "Resident:id" or "Group:id".
  const everyone = { send_to: 'ALL_RESIDENTS' };
  const own = { global: false, by_family: true };
  const weekly = { repeat_new: { type: 'Every Week' } };
  // Nine days back, counted on in sevens, gives a run two days ago and the next one five days
  // ahead.
  addReminder(world, court, 'Chair Yoga', at(9, '10:00'), [], {
    ...everyone,
    ...weekly,
    message: 'Join us in the Dining Room. All levels are welcome.',
  });
  addReminder(world, court, 'Lunch Is Served', at(30, '12:00'), [], {
    ...everyone,
    message: 'Today’s menu is on channel 3.',
    notify_type: 'TV_ON,RINGTONE_PLAYBACK',
  });
  addReminder(world, court, 'Flu Shots', at(2, '14:00'), [], {
    ...everyone,
    repeat_new: { type: 'Once' },
    message: 'The nurse is in the Library until 4 PM.',
  });
  addReminder(world, court, 'Morning Medicine', at(25, '08:00'), [`Resident:${ann.id}`], {
    ...own,
    message: 'The white pill, with breakfast.',
  });
  // The channel number stands in both action_command and command_value, so a change has to reach
  // both.
  addReminder(world, court, 'Garden Show', at(6, '19:00'), [`Resident:${ann.id}`], {
    ...own,
    ...weekly,
    message: 'Shall we turn it on?',
    action_command: 'Tune to channel 11',
    command_type: 'tune_to_channel',
    command_value: '11:Garden & Home',
  });
  addReminder(world, court, 'Fire Drill', at(365, '09:00'), [], {
    ...everyone,
    special_announcement: true,
    title: 'Fire Drill',
    repeat_new: { type: 'Once' },
    message: 'This is a drill. Please stay in your apartment.',
  });
  // Negative days lie ahead: on the 10th this is the 12th at 15:00, with the reminder starting at
  // 14:30 and the event lasting until 16:00. Luxon's minus and plus return new moments, so start
  // itself stays the same for all of them.
  const start = at(-2, '15:00');
  addReminder(world, court, 'Book Club', start.minus({ minutes: 30 }), [`Group:${bookClub}`], {
    type: 'Group',
    repeat_new: { type: 'Once' },
    alert: 60,
    event_start_date: wallClock(start),
    event_end_date: wallClock(start.plus({ hours: 1 })),
    message: 'We’re reading “The Secret Garden.”',
  });
};

const addRequests = (world: World, court: Community, named: (name: string) => Resident) => {
  // An account that is not in the world yet puts the id '0' among the managers instead of raising
  // an error.
  const dana = world.accounts.find({ email: 'staff@example.com' })?.id ?? '0';
  const tom = world.accounts.find({ email: 'tom@example.com' })?.id ?? '0';
  const managers = [dana, tom];
  const repairs = addTile(world, court, 'Maintenance', ['Light bulb', 'Heating', 'Faucet'], {
    managers,
    tied_to: 'Apartment',
  });
  const cleaning = addTile(world, court, 'Housekeeping', ['Fresh towels', 'Laundry'], { managers });
  const rides = addTile(world, court, 'Transportation', ['Doctor’s visit', 'Shopping'], { managers });
  addTile(world, court, 'Dining', ['Meal in my apartment', 'Special diet'], { managers });

  // Adds the request, then its opening message in the chat room that the request names; if that
  // room is not found, the request stays without a message. Both are dated equally far back, the
  // request as text with an offset, the message in whole seconds. The extra fields are spread
  // last, so they win over the ones set here.
  const request = (name: string, tile: typeof repairs, message: string, ago: number, fields = {}) => {
    const moment = iso(minutesAgo(ago));
    const added = addAssistRequest(world, named(name).id, tile, {
      message,
      created_at: moment,
      updated_at: moment,
      ...fields,
    });
    const room = world.chatRooms.get(added.chat_room_id);
    if (!room) return;
    addMessage(world, room, {
      chat_contact_id: residentContactId(added.resident_id),
      message_type: 'text',
      message_sub_type: 'request_created',
      message_body: message,
      sender_name: name,
      assist_tile_id: tile.id,
      assist_tile_name: tile.name,
      created_at: seconds(minutesAgo(ago)),
    });
  };
  request('Walter Finch', repairs, 'The light in the kitchen flickers.', 150);
  request('Rosa Marin', cleaning, 'Could I have fresh towels, please?', 45, { assignee_id: tom, status: 'Assigned' });
  request('Samuel Okoye', rides, 'Eye doctor, Thursday at 10.', 1500, {
    closed: true,
    closed_by: dana,
    assignee_id: dana,
    status: 'Resolved',
  });
};

/** What a community plans, shares and asks for. */
export const addCommunityLife = (world: World, court: Community, named: (name: string) => Resident) => {
  const group = (name: string, description: string, members: string[], fields = {}) =>
    addGroup(world, court, name, description, members.map(named), fields);
  const bookClub = group(
    'Book Club',
    'A book a month, and a cup of tea.',
    ['Ann Lee', 'Irene Cole', 'Samuel Okoye', 'Mei Tanaka'],
    { chat: true },
  );
  group('Garden Friends', 'We look after the raised beds.', ['Rosa Marin', 'Leo Brandt', 'Farida Rahmani']);
  // The two care settings divide the residents between them, seven here and four below, with
  // nobody in both.
  group(
    'Independent Living',
    '',
    ['Ann Lee', 'Grace Holt', 'Rosa Marin', 'Henry Odell', 'Leo Brandt', 'Mei Tanaka', 'Samuel Okoye'],
    { care_setting: true },
  );
  group('Assisted Living', '', ['Walter Finch', 'Irene Cole', 'Farida Rahmani', 'George Whitaker'], {
    care_setting: true,
  });

  const room = groupRoom(world, bookClub);
  const say = (from: string, text: string, ago: number, name?: string) =>
    addMessage(world, room, {
      chat_contact_id: from,
      message_type: 'text',
      message_body: text,
      created_at: seconds(minutesAgo(ago)),
      ...(name && { chat_contact_name: name, sender_name: name }),
    });
  say(staffContactId(court.id), 'New books are on the shelf by the window.', 1600, 'Dana Price');
  say(residentContactId(named('Samuel Okoye').id), 'I finished mine last night. No spoilers!', 220);

  addPlans(world, court, named('Ann Lee'), bookClub.id);
  addRequests(world, court, named);

  const doc = { community_id: court.id, content_type: 'file', url: '', total_pages: 1, group_id: '0', archived: false };
  // From two days ago at 00:00 to five days ahead at 23:59: eight calendar days, today among them.
  const week = { start_date: wallClock(at(2, '00:00')), end_date: wallClock(at(-5, '23:59')) };
  world.documents.add({
    ...doc,
    ...week,
    type: 'DINING',
    name: 'This Week’s Menu.pdf',
    media: '/documents/menu.pdf',
    active: true,
  });
  world.documents.add({
    ...doc,
    ...week,
    type: 'CALENDAR',
    name: 'Activities.pdf',
    media: '/documents/activities.pdf',
    active: true,
  });
  world.webPages.add({
    community_id: court.id,
    name: 'Springfield Library',
    url: 'https://library.example.com',
    active: true,
  });

  for (const kind of ['cough', 'sneeze']) {
    const days = settingsOf(world, 'health', named('Ann Lee').id, kind);
    // The key is the community's own date, today first, and the value a text from "0" to "3". For
    // "cough", five letters long, the seven days give 1, 0, 3, 2, 1, 0, 3.
    for (let day = 0; day < 7; day++) days[at(day, '12:00').toISODate() ?? ''] = String((day * 3 + kind.length) % 4);
  }
};
