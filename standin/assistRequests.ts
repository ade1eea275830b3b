import { say } from './chatEvents';
import { staffChannel } from './events';
import type { Service } from './service';
import { addAssistRequest, assistRequestFor } from './world/assist';
import type { AssistRequest, AssistTile } from './world/careRecords';
import { iso, now } from './world/clock';
import type { Message } from './world/records';

/** What happened to a request stands in its chat, where the staff read it. */
export const noteInChat = (service: Service, request: AssistRequest, fields: Parameters<typeof say>[2]) => {
  request.updated_at = iso(now());
  const room = service.world.chatRooms.get(request.chat_room_id);
  if (room) say(service, room, { assist_tile_id: request.assist_tile_id, ...fields });
};

/** Tells the staff of a change that none of their phones has made. */
export const tellOfRequest = (service: Service, request: AssistRequest, type: string) =>
  service.send([staffChannel(request.community_id)], type, {
    facility_id: request.community_id,
    assist_request: assistRequestFor(service.world, request),
  });

interface Wish {
  assist_tile_response_id?: string;
  message?: string;
}

/** The staff hear of it, and those who look after the tile get a push. */
export const raiseRequest = (
  service: Service,
  residentId: string,
  tile: AssistTile,
  { assist_tile_response_id = '0', message = '' }: Wish,
  sender: Pick<Message, 'chat_contact_id'> & Partial<Message>,
) => {
  const request = addAssistRequest(service.world, residentId, tile, { assist_tile_response_id, message });
  noteInChat(service, request, {
    ...sender,
    message_type: 'text',
    message_sub_type: 'request_created',
    message_body: message,
  });
  tellOfRequest(service, request, 'NEW_ASSIST_REQUEST');
  const { resident_name, assist_tile_response_name } = assistRequestFor(service.world, request);
  for (const manager of tile.managers)
    service.push(
      manager,
      'NEW_ASSIST_REQUEST',
      { facility_id: request.community_id, assist_request_id: request.id },
      { title: tile.name, body: `${resident_name} asks for help. ${message || assist_tile_response_name}`.trim() },
    );
  return request;
};

export const resolveRequest = (service: Service, request: AssistRequest) => {
  Object.assign(request, { closed: true, status: 'Resolved', updated_at: iso(now()) });
  tellOfRequest(service, request, 'ASSIST_REQUEST_RESOLVED_V2');
};
