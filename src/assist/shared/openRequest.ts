import { startCall } from '@/calls/shared/startCall';
import type { AssistRequest } from '@/core/records/assist';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { navigationActions } from '@/core/store/navigation';

import { wordsOf } from './card.logic';
import { apartmentOf, hasNoResident, isOfApartment } from './lists.logic';

/** The staff's board, or the requests of one resident or apartment: each keeps the open request in a place of its own. */
export type RequestCtx = 'assist' | 'res-assist';

/** Where the screens about one request stand: the staff's board has its own beside those of a resident or apartment. */
const routes = {
  assist: { chat: 'ASSISTS_CHAT', assign: 'ASSISTS_ASSIGN', resolve: 'ASSIST_MARK_RESOLVE' },
  'res-assist': {
    chat: 'RESIDENT_ASSISTS_CHAT',
    assign: 'RESIDENT_ASSISTS_ASSIGN',
    resolve: 'RESIDENT_ASSIST_MARK_RESOLVE',
  },
} as const;

/** Chat and calls take the request from there. */
export const selectRequest = (ctx: RequestCtx, request: AssistRequest | null) =>
  void dispatch(
    ctx === 'assist'
      ? assistActions.setSelectedReq(request)
      : navigationActions.setResident({ selectedAssistReq: request }),
  );

export function openChat(ctx: RequestCtx, request: AssistRequest) {
  selectRequest(ctx, request);
  const requestType = isOfApartment(request) ? 'room' : 'resident';
  const params = { ctx, assist_id: request.id, requestType } as const;
  if (request.closed) navigateTo(routes[ctx].chat, { ...params, active: false });
  else {
    const { origin_room_number } = request;
    navigateTo(routes[ctx].chat, {
      ...params,
      active: true,
      origin_room_number,
      no_resident: hasNoResident(request),
    });
  }
}

export function callResident(ctx: RequestCtx, request: AssistRequest) {
  selectRequest(ctx, request);
  if (request.resident_id) startCall(request.resident_id, 'normal', ctx);
}

export function openAssignment(ctx: RequestCtx, request: AssistRequest, assignedCategory: string) {
  const apartment = apartmentOf(request);
  navigateTo(routes[ctx].assign, {
    reqid: request.id,
    resid: request.resident_id,
    room_id: apartment.id,
    assignedCategory,
    currUserEmail: request.assignee.email,
    assistReqMessage: wordsOf(request),
    assistResidentName: ctx === 'assist' && isOfApartment(request) ? '' : request.resident_name,
    assistResidentAptmtNumber: apartment.number,
  });
}

export const openResolution = (ctx: RequestCtx, request: AssistRequest) =>
  navigateTo(routes[ctx].resolve, {
    assist_request_id: request.id,
    assist_request_res_id: request.resident_id,
    room_id: request.origin_room_id,
    type: 'close-assist-request',
  });
