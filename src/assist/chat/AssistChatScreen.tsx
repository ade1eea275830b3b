import { useEffect, useState } from 'react';

import { assistRequestApi } from '@/core/api/assistRequestApi';
import { chatApi } from '@/core/api/chatApi';
import { residentApi } from '@/core/api/residentApi';
import { rememberAsker } from '@/core/community/asker';
import type { Failure, ServerResponse } from '@/core/http/serverResponse';
import { useAnswerAbout } from '@/core/http/useAnswer';
import type { AssistRequest } from '@/core/records/assist';
import type { chatRoomInfo } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { residentActions, residentSelector } from '@/core/store/resident';
import { ChatScreen } from '@/messaging/shared/chat/ChatScreen';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { type RequestCtx, selectRequest } from '../shared/openRequest';

const selected = (ctx: RequestCtx) => {
  const { assist, navigation } = getState();
  return ctx === 'assist' ? assist.selectedReq : navigation.resident?.selectedAssistReq;
};

/** A push names a request that the board may not have, or that was resolved meanwhile. */
async function findRequest(ctx: RequestCtx, id: Id): Promise<ServerResponse<AssistRequest>> {
  const { assigned, unassigned } = getState().assist.tabRequests;
  const known = [selected(ctx), ...assigned, ...unassigned].find((request) => sameId(request?.id, id));
  return known ? { ok: true, data: known } : assistRequestApi.getAssistRequest(id);
}

async function knowResident(id: Id | undefined): Promise<ServerResponse> {
  if (!id || residentSelector(getState().resident, id)) return { ok: true, data: {} };
  const stillWanted = rememberAsker();
  const answer = await residentApi.getInfo(id);
  if (answer.ok && stillWanted()) dispatch(residentActions.pushResident(answer.data));
  return answer;
}

const ROOM_FAILURE = 'Error loading chat room details.';
const saying = (failure: Failure, text: string): Failure => ({
  ...failure,
  data: { error: failure.data.error ?? text },
});

interface Opened {
  room: chatRoomInfo;
  request: AssistRequest;
}

/** Loads the chat room and its request, and puts the resident into the store, where the chat looks for them. */
async function openRoom(ctx: RequestCtx, id: Id): Promise<ServerResponse<Opened>> {
  const [room, request] = await Promise.all([chatApi.getAssistRequestChatRoom(id, false), findRequest(ctx, id)]);
  if (!room.ok) return saying(room, ROOM_FAILURE);
  if (!request.ok) return saying(request, ROOM_FAILURE);
  const resident = await knowResident(request.data.resident_id);
  if (!resident.ok) return saying(resident, 'Error loading resident details.');
  return { ok: true, data: { room: room.data, request: request.data } };
}

/** While the chat is open, its request is the board's: it may be assigned to somebody else. */
function useNewestRequest(ctx: RequestCtx, id: Id) {
  const newest = useAppSelector(({ assist: { tabRequests } }) =>
    ctx === 'assist'
      ? [...tabRequests.assigned, ...tabRequests.unassigned].find((request) => sameId(request.id, id))
      : undefined,
  );
  useEffect(() => {
    if (newest) selectRequest('assist', newest);
  }, [newest]);
  useEffect(() => () => void dispatch(assistActions.setSelectedReq(null)), []);
}

/** What staff and resident write about a request, and what has become of it. */
export function AssistChatScreen() {
  const { ctx = 'assist', assist_id = '', ...params } = useRouteParams('ASSISTS_CHAT');
  const [problem, setProblem] = useState(ROOM_FAILURE);
  const { data: { room, request } = {}, ...load } = useAnswerAbout(assist_id, async () => {
    const answer = await openRoom(ctx, assist_id);
    if (!answer.ok) setProblem(answer.data.error ?? ROOM_FAILURE);
    return answer;
  });
  // The chat looks for the request in the store. An answer that comes when another request is open isn't stored.
  useEffect(() => {
    if (request) selectRequest(ctx, request);
  }, [ctx, request]);
  useNewestRequest(ctx, assist_id);
  const isThere = useAppSelector(({ assist, navigation }) =>
    sameId((ctx === 'assist' ? assist.selectedReq : navigation.resident?.selectedAssistReq)?.id, assist_id),
  );
  const myId = useAppSelector(({ user }) => user.chatProfile?.id);
  if (!room || !isThere) {
    return (
      <Screen dark>
        <PageColumn>
          <LoadState load={room ? { ...load, loading: true } : load} failed={problem} />
        </PageColumn>
      </Screen>
    );
  }
  return (
    <Screen dark hideHeader disableSV>
      <ChatScreen
        ctx={ctx}
        chatRoom={room}
        name={room.chat_room.name ?? ''}
        admin
        myProfileId={myId}
        isChatRoomInactive={String(params.active) === 'false'}
        isNoResidentModeActive={String(params.no_resident) === 'true'}
        origin_room_number={params.origin_room_number}
        requestType={params.requestType}
      />
    </Screen>
  );
}
