/*
 * Seeds interest groups and care settings with a chat and an upcoming meeting, and lets orders add
 * a group, write to it or delete it. Seeding writes into the world without events of its own; the
 * orders use `tell` for group changes and the imported `say` for messages. Group events go out
 * after the world has changed, so whoever reloads on them finds the new state.
 */
import { say } from '../chatEvents';
import { staffChannel } from '../events';
import { refuse } from '../http/route';
import { addGroup, addReminder } from '../world/buildCare';
import type { Group } from '../world/careRecords';
import { addMessage, groupRoom, residentContactId, staffContactId } from '../world/chat';
import { at, minutesAgo, seconds, wallClock } from '../world/clock';
import type { Desk, Place } from './subject';

export const groups = {
  mapleCourt: ({ world, court, named }: Place) => {
    const group = (name: string, description: string, members: string[], fields = {}) =>
      addGroup(world, court, name, description, members.map(named), fields);
    const bookClub = group(
      'Book Club',
      'A book a month, and a cup of tea.',
      ['Ann Lee', 'Irene Cole', 'Samuel Okoye', 'Mei Tanaka'],
      { chat: true },
    );
    group('Garden Friends', 'We look after the raised beds.', ['Rosa Marin', 'Leo Brandt', 'Farida Rahmani']);
    // Keep the two care settings free of shared residents: the calendar lookup in communications
    // takes the first care setting that lists a resident.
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
    // Hides the imported `say` inside this method. It backdates a message with `addMessage`, 1,600
    // minutes being 26 hours 40 minutes. The staff message needs a name, since its contact id is
    // made from the community and not from a person.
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

    // Two days ahead at 15:00, so the reminder's own time is 14:30 and the event ends at 16:00.
    const start = at(-2, '15:00');
    addReminder(world, court, 'Book Club', start.minus({ minutes: 30 }), [`Group:${bookClub.id}`], {
      type: 'Group',
      repeat_new: { type: 'Once' },
      alert: 60,
      event_start_date: wallClock(start),
      event_end_date: wallClock(start.plus({ hours: 1 })),
      message: 'We’re reading “The Secret Garden.”',
    });
  },

  orders: ({ service, residentOf }: Desk) => {
    const groupNamed = (name: string) =>
      service.world.groups.find({ name }) ?? refuse(404, `There is no group ${name}.`);
    // The event carries the community's id but not the group's, so a receiver can't tell from it
    // which group changed.
    const tell = (type: string, { community_id: facility_id }: Group) =>
      service.send([staffChannel(facility_id)], type, { facility_id });
    return {
      /** A colleague makes a group or a care setting of the first community. */
      addGroup: ({
        name,
        residents = [],
        ...fields
      }: { name: string; residents?: string[] } & Partial<Pick<Group, 'chat' | 'care_setting'>>) => {
        const group = addGroup(
          service.world,
          service.world.communities.all()[0]!,
          name,
          '',
          residents.map(residentOf),
          fields,
        );
        tell('GROUP_UPDATED', group);
        return { group_id: group.id };
      },
      /** A resident writes to their group. */
      sayToGroup: ({ resident, group, text }: { resident: string; group: string; text: string }) => {
        const { id } = residentOf(resident);
        const message = { message_type: 'text', message_body: text, chat_contact_id: residentContactId(id) };
        const room = groupRoom(service.world, groupNamed(group));
        say(service, room, message);
        return { chat_room_id: room.id };
      },
      /** A colleague deletes a group. */
      deleteGroup: ({ group }: { group: string }) => {
        // Kept in hand because both events below need its community after the group is removed.
        const found = groupNamed(group);
        service.world.groups.remove(found.id);
        tell('DELETE_GROUP', found);
        tell('GROUP_UPDATED', found);
      },
    };
  },
};
