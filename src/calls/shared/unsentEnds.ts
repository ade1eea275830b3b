import { chatApi } from '@/core/api/chatApi';
import { incomingCallProgressStatuses } from '@/core/config/options';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { VideoCallStatus } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { pauseAfter } from '@/core/time/pauses';

import type { CallRecord } from './callDesk';

const KEY = 'unsentCallEnds';

type Unsent = Record<Id, Omit<CallRecord, 'id'> & { status: VideoCallStatus; userId?: Id }>;

export const isEnd = (status: VideoCallStatus) =>
  status !== 'ongoing' && !incomingCallProgressStatuses.includes(status);

/** With these a user leaves a call of their own. The others say that a call wasn't taken here: somebody else may have. */
const leaves: readonly VideoCallStatus[] = ['completed', 'cancelled', 'failed', 'notanswered'];

/** Else the server wasn't reached, is in trouble, or waits for a new sign-in: another time it may take it. */
const isSettled = ({ ok, status = 0 }: ServerResponse) =>
  ok || (status >= 400 && status < 500 && ![401, 408, 429].includes(status));

let timer: ReturnType<typeof setTimeout> | undefined;
let failures = 0;

function forget(id: Id) {
  failures = 0;
  return appStorage.change<Unsent>(KEY, (unsent) => {
    const { [id]: _, ...others } = unsent ?? {};
    return Object.keys(others).length > 0 ? others : null;
  });
}

function tryLater() {
  clearTimeout(timer);
  failures += 1;
  timer = setTimeout(() => void sendUnsentEnds(), pauseAfter(failures));
}

/** Kept on the device until the server has it: else the TV would ring on, or its camera film for nobody. */
export async function sendEnd<Answer extends ServerResponse>(
  { id, ...call }: CallRecord,
  status: VideoCallStatus,
  report: Promise<Answer>,
) {
  const user = await appStorage.getUser();
  await appStorage.change<Unsent>(KEY, (unsent) => ({
    ...unsent,
    [id]: { community: call.community, chatRoomId: call.chatRoomId, status, userId: user?.id },
  }));
  const answer = await report;
  if (isSettled(answer)) await forget(id);
  else tryLater();
  return answer;
}

/** What this user's calls couldn't tell the server, as far as it still matters. */
export async function sendUnsentEnds() {
  const [user, unsent] = await Promise.all([appStorage.getUser(), appStorage.get<Unsent>(KEY)]);
  for (const [id, { status, userId, ...call }] of Object.entries(unsent ?? {})) {
    if (!user || !sameId(userId, user.id)) continue;
    const found = await chatApi.getMessageInfo(id, call.chatRoomId ?? '', call.community);
    const now = found.ok ? found.data.messages[0]?.video_call_status : undefined;
    if (!isSettled(found)) tryLater();
    else if (now === undefined || isEnd(now) || (now === 'ongoing' && !leaves.includes(status))) await forget(id);
    else await sendEnd({ id, ...call }, status, chatApi.updateCallStatus(id, status, call.community));
  }
}
