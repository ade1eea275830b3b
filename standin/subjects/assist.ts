import { noteInChat, raiseRequest, resolveRequest, tellOfRequest } from '../assistRequests';
import { staffChannel } from '../events';
import { notFound } from '../http/route';
import { addAssistRequest } from '../world/assist';
import { addTile } from '../world/buildCare';
import type { AssistTile } from '../world/careRecords';
import { addMessage, messagesIn, residentContactId } from '../world/chat';
import { iso, minutesAgo, now, seconds } from '../world/clock';
import type { Resident } from '../world/records';
import type { World } from '../world/world';
import type { Desk, Panel, Place, Tv } from './subject';

const SHOWN = 3;

/** The TV offers what is meant for its resident. */
const isFor = (world: World, resident: Resident, { type, show_to, subscribers }: AssistTile) =>
  type === 'Tels' ||
  show_to === 'ALL_RESIDENTS' ||
  subscribers.some((one) => world.groups.get(one.split(':')[1])?.members.includes(resident.id));

const asResident = ({ id, name }: Resident) => ({ chat_contact_id: residentContactId(id), sender_name: name });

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

    // What is broken at the neighbors' goes to an outside ticketing service.
    const terrace = world.communities.find({ name: 'Birch Terrace' })!;
    addTile(world, terrace, 'Repairs', [], { type: 'Tels' });
    const priya = world.accounts.find({ email: 'manager@example.com' })?.id ?? '0';
    addTile(world, terrace, 'Housekeeping', ['Fresh towels'], { managers: [priya] });
  },

  orders: ({ service, residentOf, accountOf }: Desk) => ({
    /** A tile as an administrator may add it, for tests that begin with requests. */
    addAssistTile: ({
      name,
      tasks = [],
      manager,
      ...fields
    }: { name: string; tasks?: string[]; manager?: string } & Partial<AssistTile>) => {
      const { world } = service;
      const managers = manager ? [accountOf(manager).id] : [];
      return { id: addTile(world, world.communities.all()[0]!, name, tasks, { managers, ...fields }).id };
    },
    /** The resident asks for help on the TV. */
    askForHelp: ({
      resident,
      tile,
      task,
      message,
    }: {
      resident: string;
      tile: string;
      task?: string;
      message?: string;
    }) => {
      const { world } = service;
      const person = residentOf(resident);
      const found = world.assistTiles.find({ community_id: person.community_id, name: tile }) ?? notFound();
      const assist_tile_response_id = world.tileResponses.find({ assist_tile_id: found.id, response: task ?? '' })?.id;
      const request = raiseRequest(service, person.id, found, { assist_tile_response_id, message }, asResident(person));
      return { id: request.id, chat_room_id: request.chat_room_id };
    },
    /** A colleague takes a request; their phone announces it by its ids alone. */
    takeRequest: ({ id, by }: { id: string; by: string }) => {
      const request = service.world.assistRequests.get(id) ?? notFound();
      const { community_id: facility_id, resident_id, room_id } = request;
      Object.assign(request, { assignee_id: accountOf(by).id, updated_at: iso(now()) });
      service.send([staffChannel(facility_id)], 'ASSIST_REQUEST_ASSIGNED', { facility_id, id, resident_id, room_id });
    },
    /** The outside ticketing service has moved a request on, or has ended it. */
    moveRequest: ({ id, status, closed }: { id: string; status?: string; closed?: boolean }) => {
      const request = service.world.assistRequests.get(id) ?? notFound();
      if (closed) return resolveRequest(service, request);
      Object.assign(request, { status: status ?? request.status, updated_at: iso(now()) });
      return tellOfRequest(service, request, 'ASSIST_REQUEST_STATUS_UPDATED');
    },
  }),

  /** What the resident can ask for, and what they have asked for. */
  panel: ({ service, resident }: Tv): Panel[] => {
    const { world } = service;
    const open = world.assistRequests.where({ resident_id: resident.id, closed: false });
    const running = open.map((request): Panel => {
      const tile = world.assistTiles.get(request.assist_tile_id);
      const room = world.chatRooms.get(request.chat_room_id);
      const said = room ? messagesIn(world, room).filter(({ message_sub_type }) => !message_sub_type) : [];
      const name = tile?.name ?? '';
      return {
        title: `Your request ${request.id}: ${name}`,
        lines: [
          request.message,
          tile?.response_message ?? '',
          ...said.slice(-SHOWN).map((one) => `${one.sender_name || one.chat_contact_name}: ${one.message_body}`),
        ].filter(Boolean),
        ask: `Write about ${name}`,
        buttons: {
          [`Send to ${name}`]: (text) =>
            text && noteInChat(service, request, { ...asResident(resident), message_type: 'text', message_body: text }),
        },
      };
    });
    const offers = world.assistTiles
      .where({ community_id: resident.community_id, is_deleted: false })
      .filter((tile) => isFor(world, resident, tile))
      .map((tile): Panel => {
        const ask = (assist_tile_response_id?: string) => (message: string) =>
          raiseRequest(service, resident.id, tile, { assist_tile_response_id, message }, asResident(resident));
        const tasks = world.tileResponses.where({ assist_tile_id: tile.id });
        return {
          title: `Help: ${tile.name}`,
          ask: `What do you need from ${tile.name}?`,
          buttons: {
            ...Object.fromEntries(tasks.map(({ id, response }) => [response, ask(id)])),
            [`Ask ${tile.name}`]: ask(),
          },
        };
      });
    return [...running, ...offers];
  },
};
