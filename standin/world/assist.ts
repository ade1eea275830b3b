import type { AssistRequest, AssistTile } from './careRecords';
import { addChatRoom, countersOf, messagesIn, residentContactId, staffContactId } from './chat';
import { iso, now } from './clock';
import { fullName } from './people';
import type { Account } from './records';
import type { World } from './world';

const nameOf = (account: Account | undefined) => (account ? fullName(account) : '');

export const assistRequestFor = (world: World, request: AssistRequest) => {
  const resident = world.residents.get(request.resident_id);
  const room = world.rooms.get(resident?.room_id);
  const tile = world.assistTiles.get(request.assist_tile_id);
  const assignee = world.accounts.get(request.assignee_id);
  const chatRoom = world.chatRooms.get(request.chat_room_id);
  const reader = staffContactId(request.community_id);
  return {
    id: request.id,
    facility_id: request.community_id,
    resident_id: request.resident_id,
    resident_name: resident?.name ?? '',
    room_id: room?.id ?? '0',
    room_number: room?.number ?? '',
    origin_room_id: request.room_id,
    origin_room_number: world.rooms.get(request.room_id)?.number ?? '',
    assist_tile_id: request.assist_tile_id,
    assist_tile_name: tile?.name ?? '',
    assist_tile_type: tile?.type ?? 'Mirun',
    assist_tile_tied_to: tile?.tied_to ?? 'Resident',
    assist_tile_response_id: request.assist_tile_response_id,
    assist_tile_response_name: world.tileResponses.get(request.assist_tile_response_id)?.response ?? '',
    message: request.message,
    status: request.status,
    closed: request.closed,
    closed_by_name: nameOf(world.accounts.get(request.closed_by)),
    created_at: request.created_at,
    updated_at: request.updated_at,
    assignee: { id: assignee?.id ?? '0', email: assignee?.email ?? '', name: nameOf(assignee) },
    assigned_to_name: nameOf(assignee),
    chat_room: {
      id: request.chat_room_id,
      name: `${tile?.name ?? ''} · ${resident?.name ?? ''}`,
      unread_messages: chatRoom ? countersOf(world, chatRoom, reader).unread_messages : 0,
      unresolved_callback_requests: chatRoom
        ? messagesIn(world, chatRoom).filter(
            (message) => message.message_type === 'callback_request' && message.resolved_by === '',
          ).length
        : 0,
    },
  };
};

export const addAssistRequest = (
  world: World,
  residentId: string,
  tile: AssistTile,
  fields: Partial<AssistRequest> = {},
): AssistRequest => {
  const resident = world.residents.get(residentId);
  const moment = iso(now());
  const chatRoom = addChatRoom(world, {
    community_id: tile.community_id,
    type: 'Group',
    creator_type: 'AssistRequestChat',
    members: [staffContactId(tile.community_id), residentContactId(residentId)],
  });
  const request = world.assistRequests.add({
    community_id: tile.community_id,
    resident_id: residentId,
    room_id: resident?.room_id ?? '0',
    assist_tile_id: tile.id,
    assist_tile_response_id: '0',
    message: '',
    status: 'Open',
    closed: false,
    closed_by: '',
    created_at: moment,
    updated_at: moment,
    assignee_id: '0',
    chat_room_id: chatRoom.id,
    ...fields,
  });
  Object.assign(chatRoom, { subject_id: request.id, name: `${tile.name} · ${resident?.name ?? ''}` });
  return request;
};
