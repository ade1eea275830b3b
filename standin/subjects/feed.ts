/*
 * Fills the activity feed of residents' rooms and changes it by order or from the TV panel. Single
 * events go through `add`, which completes a partial item, while `addFeed` is used for ordinary
 * seeded history. Residents are resolved to a room, and feed items and feed settings hang on the
 * id of a sub-room in it. The daily health counts are kept apart, by resident.
 */
import { notFound } from '../http/route';
import { addFeed, photo } from '../world/buildCare';
import type { FeedItem } from '../world/careRecords';
import { at, iso, minutesAgo } from '../world/clock';
import type { SubRoom } from '../world/records';
import { settingsOf, type World } from '../world/world';
import type { Desk, Place, Tv } from './subject';

/**
 * `named` throws for an unknown resident, but the `!` checks nothing, so the sub-room must already
 * exist.
 */
const placeOf = ({ world, named }: Place, resident: string, name = 'Living Room') =>
  world.subRooms.find({ room_id: named(resident).room_id, name })!;

/**
 * `fields` is spread last, so a caller's value replaces a default; without a time the event
 * happens now.
 */
const add = (
  world: World,
  subRoom: SubRoom,
  event_type: string,
  { event_time = iso(minutesAgo(0)), ...fields }: Partial<FeedItem>,
) =>
  world.feed.add({
    sub_room_id: subRoom.id,
    event_type,
    event_time,
    triggered_by: '',
    other_info: '',
    count: 1,
    feedback_added: false,
    media_deleted_at: '',
    media_deleted_by: '',
    ...fields,
  });

/** The TV and the people in front of it never rest, and neither does the remote. */
const addBusyDay = (world: World, subRoom: SubRoom, daysAgo: number, events = 5000, lasting = 500) => {
  const start = at(daysAgo, '00:00');
  for (let index = 0; index < events; index++) {
    // Spreads the events evenly over 24 hours: 86,400 / 5,000 is 17.28 seconds, so index 1 falls
    // at 17 seconds and index 4,999 at 23:59:42.
    const event_time = iso(start.plus({ seconds: Math.floor((index * 86_400) / events) }));
    // With 5,000 and 500, `turn` is whole at every tenth index. Odd whole turns set presence, with
    // 1, 0 and 2 people for turns 1, 3 and 5; even ones switch the TV, off at 0 and 4, on at 2 and
    // 6. The rest are remote presses and coughs.
    const turn = index / (events / lasting);
    if (!Number.isInteger(turn)) add(world, subRoom, index % 3 ? 'remote_used' : 'cough', { event_time });
    else if (turn % 2) add(world, subRoom, 'user_presence', { event_time, count: turn % 3 });
    else add(world, subRoom, turn % 4 ? 'tv_on' : 'tv_off', { event_time, triggered_by: 'cc_remote' });
  }
};

export const feed = {
  roads: (place: Place) => addFeed(place.world, placeOf(place, 'Ann Lee')),

  mapleCourt: (place: Place) => {
    const { world, named } = place;
    addFeed(world, placeOf(place, 'Ann Lee', 'Bedroom'), 3, false);
    addBusyDay(world, placeOf(place, 'Ann Lee', 'Bedroom'), 4);
    for (const name of ['Grace Holt', 'Rosa Marin', 'Henry Odell']) addFeed(world, placeOf(place, name), 3);
    addFeed(world, placeOf(place, 'Joan Ellis'));
    addFeed(world, placeOf(place, 'Joan Ellis', 'Kitchen'), 6, false);

    for (const kind of ['cough', 'sneeze']) {
      const days = settingsOf(world, 'health', named('Joan Ellis').id, kind);
      // Gives counts from 0 to 3, stored as text: 'cough' (5 letters) has 1 for today and 0 for
      // yesterday, 'sneeze' (6) has 2 and 1.
      for (let day = 0; day < 7; day++) days[at(day, '12:00').toISODate() ?? ''] = String((day * 3 + kind.length) % 4);
    }
  },

  orders: ({ service, residentOf }: Desk) => {
    const roomsOf = (resident: string) => service.world.subRooms.where({ room_id: residentOf(resident).room_id });
    return {
      /** A TV box notices something; `fields` as in the feed, such as `count`, `triggered_by`, or why there is no photo. */
      feedEvent: ({
        resident,
        room = 'Living Room',
        type,
        ago = 0,
        withPhoto = false,
        fields,
      }: {
        resident: string;
        room?: string;
        type: string;
        /** In minutes. */
        ago?: number;
        withPhoto?: boolean;
        fields?: Partial<FeedItem>;
      }) => {
        const place = roomsOf(resident).find(({ name }) => name === room) ?? notFound();
        const event_time = iso(minutesAgo(ago));
        // `fields` comes after the photo and the time, so it can replace either.
        return { id: add(service.world, place, type, { event_time, ...(withPhoto ? photo : null), ...fields }).id };
      },

      /** As if the TV boxes were new: nothing happened yet, and nobody has set up the feed. */
      forgetFeed: ({ resident }: { resident: string }) => {
        for (const { id } of roomsOf(resident)) {
          for (const kind of ['photos', 'feed', 'room']) {
            const settings = settingsOf(service.world, kind, id);
            // The keys are deleted in place because the settings object is the stored one; a new
            // object wouldn't reach the world.
            for (const name of Object.keys(settings)) delete settings[name];
          }
          for (const item of service.world.feed.where({ sub_room_id: id })) service.world.feed.remove(item.id);
        }
      },
    };
  },

  panel: ({ service: { world }, box }: Tv) => {
    const room = world.subRooms.get(box.sub_room_id);
    if (!room) return undefined;
    // Returns a handler, so the event's time is taken at the press and not when the panel is
    // built.
    const happens =
      (type: string, fields: Partial<FeedItem> = {}) =>
      () =>
        add(world, room, type, fields);
    return {
      title: 'In the room',
      buttons: {
        'Someone Comes In': happens('user_presence', { ...photo, count: 1 }),
        'A Visitor Joins': happens('user_presence', { ...photo, count: 2 }),
        'Everybody Leaves': happens('user_presence', { count: 0 }),
        'A Sneeze': happens('sneeze'),
      },
    };
  },
};
