import { DateTime } from 'luxon';

import { isNothing, isTrue, notFound, ok, page, refuse, type Call, type Route } from '../http/route';
import type { FeedItem } from '../world/careRecords';
import { iso, now } from '../world/clock';
import { fullName, isAllowed } from '../world/people';
import { settingsOf } from '../world/world';

const ABOUT_THE_TV = [
  'tv_on',
  'tv_off',
  'tv_unknown',
  'remote_used',
  'cc_on',
  'msp_connected',
  'msp_disconnected',
  'msp_not_calibrated',
  'msp_not_setup',
];
const LASTING = [
  'tv_on',
  'tv_off',
  'tv_unknown',
  'cc_off',
  'user_presence',
  'activity_unknown',
  'user_idle_prolonged_start',
  'vtv_vision_enabled',
  'vtv_vision_disabled',
  'msp_disconnected',
  'msp_not_calibrated',
  'msp_not_setup',
];

/** What is noticed in a room is for contact admins alone. */
const subRoomOf = ({ world, user, input }: Call) => {
  const { id, room_id } = world.subRooms.get(input.facility_sub_room_id) ?? notFound();
  return isAllowed(world, user, room_id, ({ admin }) => admin) ? id : refuse(403, 'Only a contact admin can see this.');
};
const settingsIn = (call: Call, kind: string) => settingsOf(call.world, kind, subRoomOf(call));

const itemsOf = (call: Call): FeedItem[] =>
  call.world.feed
    .where({ sub_room_id: subRoomOf(call) })
    .sort((a, b) => Date.parse(b.event_time) - Date.parse(a.event_time));

const isOfKind = (item: FeedItem, kind: string | undefined) =>
  item.event_type === 'cc_off' ||
  (kind === 'ambient'
    ? !ABOUT_THE_TV.includes(item.event_type)
    : kind !== 'non_ambient' || ABOUT_THE_TV.includes(item.event_type));

const feed = (call: Call) => {
  const { input } = call;
  const items = itemsOf(call).filter((item) => isOfKind(item, input.activity_type));
  if (isTrue(input.latest)) return { data: items.slice(0, 5) };
  const [from, to] = [Number(input.start_timestamp) * 1000 || 0, Number(input.end_timestamp) * 1000 || Infinity];
  const when = (item: FeedItem) => Date.parse(item.event_time);
  const within = items.filter((item) => when(item) >= from && when(item) < to);
  // What was still going on when the time asked for began.
  const ongoing = isTrue(input.include_ongoing_event)
    ? items.filter((item) => when(item) < from && LASTING.includes(item.event_type)).slice(0, 1)
    : [];
  return { data: [...within, ...ongoing] };
};

const media = (call: Call) => {
  const items = itemsOf(call);
  const ordered = isTrue(call.input.reverse) ? [...items].reverse() : items;
  const from = ordered.findIndex((item) => item.id === call.input.last_id) + 1;
  const photos = ordered.slice(from).filter((item) => item.media);
  return { data: page(photos, { per_page: call.input.per_page ?? '30' }) };
};

const dayOf = (call: Call, time: string) =>
  DateTime.fromISO(time).setZone(call.world.communities.get(call.communityId)?.time_zone ?? 'utc');

const counts = (call: Call) => {
  const [from, to] = [Date.parse(call.input.start_date ?? ''), Date.parse(call.input.end_date ?? '')];
  const days: Record<string, number> = {};
  for (const { event_time } of itemsOf(call)) {
    if (Date.parse(event_time) < from || Date.parse(event_time) > to) continue;
    const day = dayOf(call, event_time).toFormat('yyyy-M-d');
    days[day] = (days[day] ?? 0) + 1;
  }
  return days;
};

const plural = (count: number, one: string) => `${count} ${one}${count === 1 ? '' : 's'}`;

const summary = (call: Call) => {
  const day = dayOf(call, call.input.date ?? iso(now())).toISODate();
  const items = itemsOf(call).filter((item) => dayOf(call, item.event_time).toISODate() === day);
  const number = (type: string) => items.filter((item) => item.event_type === type).length;
  return {
    summary: {
      activity: [
        `Someone entered the room ${plural(number('user_entered_room'), 'time')}.`,
        `${plural(number('sneeze') + number('cough'), 'sneeze or cough')} noticed.`,
      ],
      tv: [
        `The TV was turned on ${plural(number('tv_on'), 'time')}.`,
        `The remote was used ${plural(number('remote_used'), 'time')}.`,
      ],
    },
    multimedia: items.filter((item) => item.media),
  };
};

const deleteMedia = (call: Call) => {
  const { world, user, input } = call;
  const one = input.activity_id && (world.feed.get(input.activity_id) ?? notFound());
  for (const item of itemsOf(call).filter((other) => other.media && (!one || other === one))) {
    delete item.media;
    Object.assign(item, {
      other_info: 'media_deleted',
      media_deleted_at: iso(now()),
      media_deleted_by: fullName(user),
    });
  }
  return ok;
};

/** Settings per event kind: one list for notifications, one for photos. */
const eventSettings = (kind: string) => ({
  read: (call: Call) => ({
    data: Object.values(settingsIn(call, kind)).map((text): unknown => JSON.parse(text)),
  }),
  save: (call: Call) => {
    const { resident_id, facility_sub_room_id, event_type = '', enable, frequency } = call.input;
    settingsIn(call, kind)[event_type] = JSON.stringify({
      resident_id,
      facility_sub_room_id,
      event_type,
      enable: isTrue(enable),
      frequency,
    });
    return ok;
  },
});

const notifications = eventSettings('feed');
const photos = eventSettings('photos');

/** Single switches of a room. */
const flag = (name: string) => ({
  read: (call: Call) => isTrue(settingsIn(call, 'room')[call.input.type ?? name]),
  save: (call: Call) => {
    settingsIn(call, 'room')[call.input.type ?? name] = call.input.enable ?? 'false';
    return ok;
  },
});

const vision = flag('vision');
const sneezes = flag('sneeze_detection');
const email = flag('recv_daily_summary_email');

const residentOf = ({ world, input }: Call) => world.residents.get(input.resident_id) ?? notFound();

/** One time for all rooms of a resident. */
const sitting = {
  read: (call: Call) => ({ healthy_sitting_max_mins: residentOf(call).healthySittingMinutes }),
  save: (call: Call) => {
    const minutes = call.input.healthy_sitting_max_mins;
    if (!isNothing(minutes)) residentOf(call).healthySittingMinutes = Number(minutes);
    return ok;
  },
};

/** What a room's TV says to who has been sitting for that long. */
const level = {
  read: (call: Call) => {
    const saved = settingsIn(call, 'activityLevel');
    return {
      ...sitting.read(call),
      show_msg_on_tv: isTrue(saved.show_msg_on_tv),
      msg_title: saved.msg_title ?? '',
      msg_desc: saved.msg_desc ?? '',
    };
  },
  save: (call: Call) => {
    Object.assign(settingsIn(call, 'activityLevel'), call.input);
    return sitting.save(call);
  },
};

export const feedRoutes: Route[] = [
  ['GET /elder_care/rooms/get_activity_feed', 'user', feed],
  ['GET /elder_care/rooms/get_activity_feed_media', 'user', media],
  ['GET /elder_care/rooms/get_activity_feed_count', 'user', counts],
  ['GET /elder_care/rooms/get_activity_feed_summary', 'user', summary],
  ['POST /elder_care/rooms/delete_activity_feed_media', 'user', deleteMedia],
  ['GET /elder_care/rooms/get_activity_feed_settings', 'user', notifications.read],
  ['POST /elder_care/rooms/activity_feed_settings', 'user', notifications.save],
  ['GET /elder_care/switches/get_activity_feed_pic_settings', 'user', photos.read],
  ['POST /elder_care/rooms/activity_feed_pic_settings', 'user', photos.save],
  ['GET /elder_care/rooms/get_velmora_tv_vision_setting', 'user', vision.read],
  ['POST /elder_care/rooms/velmora_tv_vision_setting', 'user', vision.save],
  ['GET /elder_care/rooms/get_sneeze_cough_detection_setting', 'user', sneezes.read],
  ['POST /elder_care/rooms/sneeze_cough_detection_setting', 'user', sneezes.save],
  ['GET /elder_care/rooms/get_email_setting', 'user', (call: Call) => ({ enable: email.read(call) })],
  ['POST /elder_care/rooms/email_setting', 'user', email.save],
  ['GET /elder_care/residents/get_healthy_sitting_minutes', 'user', sitting.read],
  ['POST /elder_care/residents/healthy_sitting_minutes', 'user', sitting.save],
  ['GET /elder_care/rooms/get_activity_level_settings', 'user', level.read],
  ['POST /elder_care/rooms/activity_level_settings', 'user', level.save],
  [
    'POST /elder_care/users/save_activity_feed_feedback',
    'user',
    ({ world, input }: Call) => {
      Object.assign(world.feed.get(input.switch_activity_id) ?? {}, { feedback_added: true });
      return ok;
    },
  ],
];
