import { addAssistRequest } from '../world/assist';
import { addTile } from '../world/buildCare';
import { addMessage, residentContactId } from '../world/chat';
import { iso, minutesAgo, seconds } from '../world/clock';
import type { Place } from './subject';

export const assist = {
  mapleCourt: ({ world, court, named }: Place) => {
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

    // The neighbors' requests go to an outside ticketing service.
    addTile(world, world.communities.find({ name: 'Birch Terrace' })!, 'Repairs', [], { type: 'Tels' });
  },
};
