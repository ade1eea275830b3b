import { pictureOf } from '../pictures/pictures';
import type { AssistTile, FeedItem, Group, Reminder, RepeatRule } from './careRecords';
import { addMessage, messagesIn, residentContactId } from './chat';
import { at, iso, minutesAgo, now, seconds, wallClock } from './clock';
import type { ChatRoom, Community, Message, Resident, SubRoom } from './records';
import { settingsOf, type World } from './world';

const daily: RepeatRule = { type: 'Every Day' };

export const addReminder = (
  world: World,
  community: Community,
  label: string,
  start: ReturnType<typeof now>,
  subscribers: string[],
  fields: Record<string, unknown> = {},
): Reminder =>
  world.reminders.add({
    community_id: community.id,
    subscribers,
    disabled: false,
    created_by: 'Dana Price',
    updated_by: 'Dana Price',
    notify: [],
    fields: {
      label,
      message: '',
      start_date: wallClock(start),
      end_date: '',
      repeat_new: daily,
      global: true,
      wellness_check: false,
      sound: true,
      action_command: '',
      command_type: '',
      command_value: '',
      action_trigger: 'MIRUN_BUTTON',
      action_alert: 'NONE',
      notify_type: 'TV_ON',
      auto_dismiss: 60,
      notification_receipts: true,
      send_to: '',
      created_at_in_tz: iso(at(12, '10:20')),
      updated_at_in_tz: iso(at(12, '10:20')),
      ...fields,
    },
  });

/** A daily check that was sent a while ago; those in `open` have not answered yet. */
export const addWellnessCheck = (
  world: World,
  community: Community,
  residents: Resident[],
  open: Resident[],
  sentMinutesAgo = 95,
) => {
  const sent = minutesAgo(sentMinutesAgo);
  const check = addReminder(
    world,
    community,
    'Good Morning',
    sent.minus({ days: 30 }),
    residents.map((one) => `Resident:${one.id}`),
    {
      message: 'How are you today? Press the + button to say you’re fine.',
      wellness_check: true,
      report_interval: 60,
      reportee_types: ['ALL_ADMINS'],
      reportee_emails: [],
      final_reportee_types: ['ALL_ADMINS'],
      final_reportee_emails: [],
    },
  );
  for (const resident of residents) {
    const answered = open.includes(resident) ? undefined : sent.plus({ minutes: 4 + (Number(resident.id) % 7) * 5 });
    world.executions.add({
      reminder_id: check.id,
      resident_id: resident.id,
      at: iso(sent),
      status: answered ? 'RESIDENT_ACKNOWLEDGED' : 'NOTIFIED',
      cleared_at: answered ? iso(answered) : '',
      cleared_by: answered ? resident.name : '',
      message: '',
      photo_status: '',
      picture: '',
    });
  }
  return check;
};

type Moment = [time: string, type: string, fields?: Partial<FeedItem>];

export const photo = {
  media: { url: '/pictures/photo-living-room.svg', thumbnail_url: '/pictures/photo-living-room.svg' },
  other_info: 'media_uploaded',
};

/** An ordinary day in front of the TV. */
const ordinaryDay: Moment[] = [
  ['07:05', 'user_entered_room', photo],
  ['07:05', 'user_presence', { count: 1 }],
  ['07:20', 'tv_on'],
  ['07:21', 'remote_used'],
  ['08:10', 'remote_used'],
  ['08:42', 'tv_off'],
  ['08:55', 'user_presence', { count: 0 }],
  ['11:30', 'user_entered_room', photo],
  ['11:30', 'user_presence', { count: 1 }],
  ['11:34', 'tv_on'],
  ['12:15', 'sneeze'],
  ['13:00', 'tv_off'],
  ['13:02', 'user_idle_prolonged_start'],
  ['14:10', 'user_idle_prolonged_end'],
  ['15:00', 'user_presence', { count: 2 }],
  ['15:50', 'user_presence', { count: 1 }],
  ['17:30', 'tv_on'],
  ['17:31', 'remote_used'],
  ['19:40', 'remote_used'],
  ['21:45', 'tv_off'],
  ['21:50', 'user_presence', { count: 0 }],
];

/** The activity feed of a room: past days, and someone watching TV right now, if wanted. */
export const addFeed = (world: World, subRoom: SubRoom, days = 6, watching = true) => {
  const add = (moment: ReturnType<typeof now>, event_type: string, fields: Partial<FeedItem> = {}) =>
    world.feed.add({
      sub_room_id: subRoom.id,
      event_type,
      event_time: iso(moment),
      triggered_by: event_type.startsWith('tv_') ? 'cc_remote' : '',
      other_info: '',
      count: 1,
      feedback_added: false,
      media_deleted_at: '',
      media_deleted_by: '',
      ...fields,
    });
  const settling = minutesAgo(48);
  for (let day = days; day >= 0; day--) {
    for (const [time, type, fields] of ordinaryDay) {
      const moment = at(day, time);
      if (moment < settling) add(moment, type, fields);
    }
  }
  if (watching) {
    add(minutesAgo(46), 'user_entered_room', photo);
    add(minutesAgo(46), 'user_presence', { count: 1 });
    add(minutesAgo(31), 'tv_on');
  } else {
    add(minutesAgo(40), 'tv_off');
    add(minutesAgo(38), 'user_presence', { count: 0 });
  }

  for (const event_type of ['user_entered_room', 'tv_on']) {
    const setting = JSON.stringify({
      facility_sub_room_id: subRoom.id,
      event_type,
      enable: true,
      frequency: 'every_time',
    });
    settingsOf(world, 'photos', subRoom.id)[event_type] = setting;
    settingsOf(world, 'feed', subRoom.id)[event_type] = setting;
  }
  Object.assign(settingsOf(world, 'room', subRoom.id), {
    vision: 'true',
    sneeze_detection: 'true',
    recv_daily_summary_email: 'true',
  });
};

type Line = [minutesAgo: number, from: 'resident' | 'us', text: string, fields?: Partial<Message>];

/** What was said in a resident's chat; the last `unread` lines have not been read on our side. */
export const addTalk = (
  world: World,
  room: ChatRoom,
  resident: Resident,
  sender: string,
  lines: Line[],
  unread = 0,
) => {
  const [us = ''] = room.members;
  for (const [ago, from, text, fields] of lines) {
    const ours = from === 'us';
    addMessage(world, room, {
      chat_contact_id: ours ? us : residentContactId(resident.id),
      ...(ours && { chat_contact_name: sender, sender_name: sender }),
      message_type: 'text',
      message_body: text,
      created_at: seconds(minutesAgo(ago)),
      ...fields,
    });
  }
  const messages = messagesIn(world, room);
  room.read[us] = Number(messages.at(-1 - unread)?.id ?? 0);
};

export const aCall = (ago: number, length: number, status = 'completed'): Partial<Message> => ({
  message_type: 'video_call',
  video_call_status: status,
  started_at: length > 0 ? seconds(minutesAgo(ago)) : 0,
  ended_at: seconds(minutesAgo(ago - length)),
});

export const aPhoto = (name: string): Partial<Message> => {
  const url = `/pictures/photo-${name}.svg`;
  return { message_type: 'image', media: { url, thumbnail_url: url, duration: 0 }, selected: true };
};

export const addGroup = (
  world: World,
  community: Community,
  name: string,
  description: string,
  members: Resident[],
  fields: Partial<Group> = {},
): Group =>
  world.groups.add({
    community_id: community.id,
    name,
    description,
    care_setting: false,
    chat: false,
    add_new_resident: false,
    picture: pictureOf(name),
    members: members.map((one) => one.id),
    ...fields,
  });

export const addTile = (
  world: World,
  community: Community,
  name: string,
  tasks: string[],
  fields: Partial<AssistTile> = {},
): AssistTile => {
  const tile = world.assistTiles.add({
    community_id: community.id,
    name,
    type: 'Mirun',
    tied_to: 'Resident',
    response_message: 'Thank you! Someone will be with you soon.',
    show_to: 'ALL_RESIDENTS',
    is_deleted: false,
    position: world.assistTiles.all().length,
    managers: [],
    subscribers: [],
    ...fields,
  });
  tasks.forEach((response, position) => world.tileResponses.add({ assist_tile_id: tile.id, response, position }));
  return tile;
};
