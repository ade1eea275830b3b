import { noteInChat, raiseRequest, resolveRequest } from '../assistRequests';
import { asSender, tellRoom } from '../chatEvents';
import {
  forSettings,
  FileAnswer,
  isNothing,
  isTrue,
  listOf,
  notFound,
  ok,
  page,
  refuse,
  type Call,
  type Route,
} from '../http/route';
import { simplePdf } from '../pictures/pdf';
import { assistRequestFor } from '../world/assist';
import type { AssistRequest, AssistTile, TileResponse } from '../world/careRecords';
import { chatRoomInfo, staffContactId } from '../world/chat';
import { accountFor, fullName } from '../world/people';
import type { World } from '../world/world';
import { groupFor } from './groups';

const tileOf = ({ world, input }: Call): AssistTile => world.assistTiles.get(input.assist_tile_id) ?? notFound();
const requestOf = ({ world, input }: Call): AssistRequest =>
  world.assistRequests.get(input.assist_request_id) ?? notFound();
const responseOf = ({ world, input }: Call): TileResponse =>
  world.tileResponses.get(input.assist_tile_response_id) ?? notFound();

const tileFor = (world: World, { position: _position, managers, subscribers: _subscribers, ...tile }: AssistTile) => ({
  assist_tile: tile,
  notify: {
    users: managers.flatMap((id) => {
      const account = world.accounts.get(id);
      return account ? [{ id, email: account.email, name: fullName(account) }] : [];
    }),
  },
});

const byPosition = (a: { position: number }, b: { position: number }) => a.position - b.position;
const tilesOf = ({ world, communityId }: Call) =>
  world.assistTiles.where({ community_id: communityId }).sort(byPosition);
const responsesOf = (world: World, tileId: string) =>
  world.tileResponses
    .where({ assist_tile_id: tileId })
    .sort(byPosition)
    .map(({ id, assist_tile_id, response }) => ({ id, assist_tile_id, response }));

const fillTile = ({ world, input }: Call, tile: AssistTile) => {
  if (!input.name?.trim()) return refuse(422, 'Please enter a name.');
  Object.assign(tile, {
    name: input.name.trim(),
    response_message: input.response_message ?? tile.response_message,
    tied_to: input.tied_to ?? tile.tied_to,
    show_to: input.show_to ?? '',
    subscribers: listOf(input.subscriber_ids),
    managers: [
      ...new Set([
        ...tile.managers,
        ...listOf(input.selected_email_ids).flatMap((email) => accountFor(world, email)?.id ?? []),
      ]),
    ].filter((id) => !listOf(input.unselected_email_ids).includes(world.accounts.get(id)?.email ?? '')),
  });
  return ok;
};

const addTile = (call: Call) => {
  const { world, communityId, input } = call;
  if (!input.name?.trim()) return refuse(422, 'Please enter a name.');
  const tile = world.assistTiles.add({
    community_id: communityId,
    name: '',
    type: input.type ?? 'Mirun',
    tied_to: 'Resident',
    response_message: '',
    show_to: '',
    is_deleted: false,
    position: Date.now(),
    managers: [],
    subscribers: [],
  });
  listOf(input.responses).forEach((response, position) =>
    world.tileResponses.add({ assist_tile_id: tile.id, response, position }),
  );
  return fillTile(call, tile);
};

/** Moves one row up (-1) or down (1) among its neighbours. */
const move = (rows: { id: string; position: number }[], id: string, step: number) => {
  const from = rows.findIndex((row) => row.id === id);
  if (from < 0) return notFound();
  const to = Math.min(Math.max(from + step, 0), rows.length - 1);
  rows.splice(to, 0, ...rows.splice(from, 1));
  rows.forEach((row, position) => (row.position = position));
  return ok;
};

const FILTERS: Record<string, (world: World, request: AssistRequest) => string | undefined> = {
  assist_tile_ids: (_world, request) => request.assist_tile_id,
  assist_response_ids: (_world, request) => request.assist_tile_response_id,
  closed_by: (world, request) => world.accounts.get(request.closed_by)?.email,
};

/** The outside ticketing service looks after its own requests: nobody here has to take them. */
const isTaken = (world: World, { assignee_id, assist_tile_id }: AssistRequest) =>
  assignee_id !== '0' || world.assistTiles.get(assist_tile_id)?.type === 'Tels';

/** Of a resident where they live now, else where it was raised. */
const apartmentOf = (world: World, { assist_tile_id, resident_id, room_id }: AssistRequest) =>
  world.assistTiles.get(assist_tile_id)?.tied_to === 'Apartment' ? room_id : world.residents.get(resident_id)?.room_id;

const requests = ({ world, user, communityId, input }: Call) => {
  const values = (input.filter_by_value ?? '').split('|');
  const filters = (input.filter_by_type ?? '')
    .split('|')
    .flatMap((type, index) => (type in FILTERS ? [{ type, ids: listOf(values[index]) }] : []));
  // What was asked for adds up; who resolved it narrows.
  const wishes = filters.filter(({ type }) => type !== 'closed_by');
  const passes =
    (request: AssistRequest) =>
    ({ type, ids }: (typeof filters)[number]) =>
      ids.includes(FILTERS[type]?.(world, request) ?? '');
  const assigned: Record<string, (request: AssistRequest) => boolean> = {
    me: (request) => request.assignee_id === user.id,
    no: (request) => !isTaken(world, request),
    unassigned: (request) => !isTaken(world, request),
    yes: (request) => isTaken(world, request),
    assigned: (request) => isTaken(world, request),
  };
  const found = world.assistRequests
    .where({ community_id: communityId, closed: isTrue(input.closed) })
    .filter((request) => assigned[input.assigned ?? '']?.(request) ?? true)
    .filter((request) => isNothing(input.resident_id) || request.resident_id === input.resident_id)
    .filter((request) => isNothing(input.room_id) || apartmentOf(world, request) === input.room_id)
    .filter((request) => filters.filter(({ type }) => type === 'closed_by').every(passes(request)))
    .filter((request) => !wishes.length || wishes.some(passes(request)))
    .map((request) => assistRequestFor(world, request))
    .sort(ORDERS[input.sort_by ?? ''] ?? ORDERS.updated_date);
  return { data: page(found, input) };
};

type Shown = ReturnType<typeof assistRequestFor>;
const newest = (a: Shown, b: Shown) => Date.parse(b.updated_at) - Date.parse(a.updated_at);
const ORDERS: Record<string, (a: Shown, b: Shown) => number> = {
  updated_date: newest,
  resolved_date: newest,
  opened_date: (a, b) => Date.parse(a.created_at) - Date.parse(b.created_at),
  resident: (a, b) => a.resident_name.localeCompare(b.resident_name),
};

/** Notes a change in the request's own chat. Whoever assigns or closes a request tells the others by their own phone. */
const changed = (call: Call, request: AssistRequest, message_sub_type: string, message_body: string) => {
  const room = call.world.chatRooms.get(request.chat_room_id);
  if (room)
    noteInChat(call.service, request, {
      ...asSender(call.service, call.user, room),
      message_type: 'text',
      message_sub_type,
      message_body,
    });
  return ok;
};

const assign = (call: Call) => {
  const request = requestOf(call);
  const assignee = accountFor(call.world, call.input.assignee_email ?? '');
  const before = request.assignee_id;
  request.assignee_id = assignee?.id ?? '0';
  if (!assignee) return changed(call, request, 'request_unassigned', 'Nobody is assigned now.');
  return changed(
    call,
    request,
    before === '0' ? 'request_assigned' : 'request_reassigned',
    `Assigned to ${fullName(assignee)}.`,
  );
};

const close = (call: Call) => {
  const request = requestOf(call);
  if (!request.closed) Object.assign(request, { closed: true, status: 'Resolved', closed_by: call.user.id });
  return changed(call, request, 'request_closed', call.input.closing_note ?? '');
};

const open = (call: Call) => {
  const { service, user, input } = call;
  const { resident_id = '', assist_tile_response_id, chat_message_body: message } = input;
  const tile = tileOf(call);
  raiseRequest(
    service,
    resident_id,
    tile,
    { assist_tile_response_id, message },
    {
      chat_contact_id: staffContactId(tile.community_id),
      chat_contact_name: fullName(user),
      sender_name: fullName(user),
    },
  );
  return ok;
};

export const assistRoutes: Route[] = [
  [
    'GET /elder_care/facilities/get_assist_tiles',
    'staff',
    (call: Call) =>
      tilesOf(call)
        .filter((tile) => !tile.is_deleted || isTrue(call.input.all))
        .map((tile) => tileFor(call.world, tile)),
  ],
  ['POST /elder_care/facilities/add_assist_tile', forSettings, addTile],
  ['PUT /elder_care/facilities/update_assist_tile', forSettings, (call: Call) => fillTile(call, tileOf(call))],
  [
    'DELETE /elder_care/facilities/remove_assist_tile',
    forSettings,
    (call: Call) => {
      const tile = tileOf(call);
      tile.is_deleted = true;
      for (const request of call.world.assistRequests.where({ assist_tile_id: tile.id, closed: false }))
        resolveRequest(call.service, request);
      return ok;
    },
  ],
  [
    'POST /elder_care/facilities/update_assist_tile_order',
    forSettings,
    (call: Call) =>
      move(
        tilesOf(call).filter((tile) => !tile.is_deleted),
        tileOf(call).id,
        Number(call.input.reference_position),
      ),
  ],
  [
    'GET /elder_care/facilities/assist_tiles_with_responses',
    'staff',
    (call: Call) => ({
      data: page(
        tilesOf(call).filter((tile) => !tile.is_deleted),
        call.input,
        20,
      ).map((tile) => ({
        assist_tile: tileFor(call.world, tile),
        responses: responsesOf(call.world, tile.id),
      })),
    }),
  ],
  [
    'GET /elder_care/facilities/assist_tile/subscribers',
    'staff',
    (call: Call) => ({
      groups: tileOf(call)
        .subscribers.flatMap((one) => call.world.groups.get(one.split(':')[1]) ?? [])
        .map(groupFor),
    }),
  ],
  [
    'GET /elder_care/facilities/assist_tile/responses',
    'staff',
    (call: Call) => responsesOf(call.world, tileOf(call).id),
  ],
  [
    'POST /elder_care/facilities/assist_tile/add_response',
    forSettings,
    (call: Call) => {
      call.world.tileResponses.add({
        assist_tile_id: tileOf(call).id,
        response: call.input.response ?? '',
        position: Date.now(),
      });
      return ok;
    },
  ],
  [
    'POST /elder_care/facilities/assist_tile/update_response',
    forSettings,
    (call: Call) => {
      responseOf(call).response = call.input.response ?? '';
      return ok;
    },
  ],
  [
    'DELETE /elder_care/facilities/assist_tile/delete_response',
    forSettings,
    (call: Call) => {
      const { id } = responseOf(call);
      call.world.tileResponses.remove(id);
      for (const request of call.world.assistRequests.where({ assist_tile_response_id: id, closed: false }))
        resolveRequest(call.service, request);
      return ok;
    },
  ],
  [
    'POST /elder_care/facilities/assist_tile/update_response_order',
    forSettings,
    (call: Call) => {
      const { id, assist_tile_id } = responseOf(call);
      return move(
        call.world.tileResponses.where({ assist_tile_id }).sort(byPosition),
        id,
        Number(call.input.reference_position),
      );
    },
  ],
  [
    'GET /elder_care/residents/with_unresolved_assists/v2',
    'staff',
    ({ world, communityId, input }: Call) => ({
      resident_ids: [
        ...new Set(
          world.assistRequests
            .where({ community_id: communityId, closed: false })
            .filter((request) => listOf(input.assist_tile_ids).includes(request.assist_tile_id))
            .map((request) => Number(request.resident_id)),
        ),
      ],
    }),
  ],
  ['GET /elder_care/facilities/assist_requests', 'staff', requests],
  ['GET /elder_care/facilities/assist_request', 'staff', (call: Call) => assistRequestFor(call.world, requestOf(call))],
  ['POST /elder_care/residents/new_assist_request/v2', 'staff', open],
  ['POST /elder_care/facilities/assign_assist_request', 'staff', assign],
  ['POST /elder_care/facilities/close_assist_request', 'staff', close],
  [
    'GET /elder_care/chat/get_assist_request_chat_room',
    'staff',
    (call: Call) => {
      const request = requestOf(call);
      return chatRoomInfo(
        call.world,
        call.world.chatRooms.get(request.chat_room_id) ?? notFound(),
        staffContactId(request.community_id),
      );
    },
  ],
  // Requests written as messages into a resident's chat, from before they had a list of their own.
  [
    'POST /elder_care/chat/resolve_assist_request',
    'user',
    ({ world, service, user, input }: Call) => {
      const message = world.messages.get(input.chat_message_id);
      if (!message || message.assist_tile_name === '0') return notFound();
      Object.assign(message, { resolved_by: fullName(user), message_body: input.message_body || message.message_body });
      tellRoom(service, world.chatRooms.get(message.chat_room_id) ?? notFound(), 'ASSIST_REQUEST_RESOLVED', {
        ...message,
        chat_message_id: message.id,
      });
      return ok;
    },
  ],
  [
    'GET /elder_care/get_profile_pics',
    'staff',
    ({ world, communityId, input }: Call) =>
      Object.fromEntries(
        listOf(input.ids).map((id) => {
          const resident = world.residents.get(id);
          return [id, { url: resident?.community_id === communityId ? resident.picture : '' }];
        }),
      ),
  ],
  ['GET /ec/assist_report_pdf', 'staff', () => new FileAnswer('application/pdf', simplePdf('Assist report'))],
];
