import { appServerApi } from '@/core/api/appServerApi';
import { messageService } from '@/core/bus/messageService';
import type { BusHandlers } from '@/core/bus/useBus';
import { tell } from '@/core/dialogs/tell';
import type { VideoCallStatus } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { relativesOf } from '@/core/residents/relatives';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { whenStore } from '@/core/store/followStore';
import { isDeaf } from '@/core/store/socket';
import { ccFwPermSelector, userActions } from '@/core/store/user';
import { atMost } from '@/core/time/atMost';
import { keepAwake } from '@/platform/keepAwake';
import type { FarStream } from '@/platform/videoSession.types';

import { type Call, callDesk, type CallRecord, type NewCall } from './callDesk';
import { getCallStatus, updateStatus } from './callReports';

const HEARTBEAT = 15_000;
const RING_TIMEOUT = 45_000;
const ANSWER_TIMEOUT = 150_000;
/** A far side that comes back within this time was never gone. */
const GRACE = 2000;
const SLOW_NETWORK = 10_000;
const COUNTDOWN = 15;

type StatusEvent = Parameters<NonNullable<BusHandlers['VIDEOCALL_STATUS_CHANGE']>>[0];

/** How a call ends that the other side or a server has ended: the text, and what is reported next. */
const ends: Partial<Record<VideoCallStatus, { text: string; report: VideoCallStatus }>> = {
  timeout: { text: '${user} did not answer the call.', report: 'notanswered' },
  rejected: { text: '${user} declined the call.', report: 'rejected' },
  completed: { text: '${user} ended the call.', report: 'completed' },
  busysystem: { text: '${user} device is busy', report: 'notanswered' },
  busyonanothercall: { text: '${user} is on another call.', report: 'notanswered' },
  cancelled: { text: '${user} cancelled the call.', report: 'completed' },
};

/** Who answers on the phone's call screen may open the app only after the TV has given up. */
const overBefore: readonly VideoCallStatus[] = ['cancelled', 'completed', 'failed', 'timeout'];

const callOf = (id?: Id) => callDesk.find('calling', id);
const nameOf = ({ name }: Call) => name || 'User';

/** The socket room in which the call's TV box and servers speak. */
export const callRoom = ({ session_id }: { session_id: string }) => `VideoCall_${session_id}`;

/** Keeps the phone awake and hears the call's socket room for as long as the desk has the call. */
export function joinCallRoom(id: Id, session: { session_id: string }) {
  callDesk.keep(id, 'awake', () => keepAwake('call'));
  callDesk.keep(id, 'room', () => {
    const payload = callRoom(session);
    messageService.send({ type: 'JOIN_SOCKET_ROOM', payload });
    return () => messageService.send({ type: 'LEAVE_SOCKET_ROOM', payload });
  });
}

/** The popup that says why a call has ended. */
export const ENDED = 'callEnded';

/** Opens the calling screen, which joins the call's video session, in place of what was left of the former call. */
export function openCall(call: NewCall) {
  callDesk.take({
    phase: 'calling',
    call: {
      ...call,
      published: false,
      streams: [],
      connected: false,
      connecting: false,
      ongoing: false,
      callingTxt: 'Connecting',
      connectingIn: -1,
      poorSubNetw: false,
      relatives: [],
    },
  });
  if (call.residentId) void relativesOf(call.residentId).then((relatives) => callDesk.change(call.id, { relatives }));
  joinCallRoom(call.id, call.session);
  dispatch(userActions.withdrawPopup(ENDED));
  navigateTo('CALLING_SCREEN_NAVIGATOR', { state: { routes: [{ name: routeNames.CALLING_SCREEN }] } });
}

/** Says again and again that the call goes on. */
export function heartbeat(call: CallRecord, status: VideoCallStatus) {
  void updateStatus(call, status);
  callDesk.every(call.id, 'heartbeat', HEARTBEAT, () => void updateStatus(call, status));
}

/** Ends a call of the user; nothing happens to one that has ended. */
export function endCall(id: Id, status?: VideoCallStatus, failed = false) {
  const call = callOf(id);
  if (!call) return;
  callDesk.leave(id, { id, completed: status === 'completed' && !failed, switchId: call.switchId });
  if (status) void updateStatus(call, status);
  // A TV that hears of the call only after its end would ring for nobody.
  if (status === 'cancelled') void call.telling?.then(() => updateStatus(call, status));
}

/** Ends the call in the way that fits how far it came. After a failed call the user isn't asked how it was. */
export function hangUp(id: Id, failed = false) {
  const call = callOf(id);
  if (call) endCall(id, call.incoming || call.connected ? 'completed' : 'cancelled', failed);
}

/** Who took the TV: its id comes with five characters in front. */
const relativeOf = ({ relatives }: Call, activeId: Id | undefined) =>
  relatives.find(({ user }) => sameId(user.id, activeId?.slice(5)))?.user.name ?? '';

/** Ends the call and says why. */
function showMessage(
  id: Id,
  text: string,
  status?: VideoCallStatus,
  { reason, activeId }: StatusEvent['payload'] = {},
) {
  const call = callOf(id);
  if (!call) return;
  if (reason) {
    const payload = {
      relativeName: relativeOf(call, activeId),
      residentName: call.name ?? '',
      session2: reason,
      disconnected: reason === 'auto_connect',
    };
    messageService.send({ type: 'showSessionLimit', payload });
  } else tell(text.includes('declined') ? 'Call Declined' : 'Call Ended', text, { id: ENDED });
  endCall(id, status);
}

/** The user's own camera and microphone have begun to send: only now can the other side join. */
export async function published(id: Id) {
  const call = callOf(id);
  if (!call || call.published) return;
  callDesk.change(id, { published: true });
  if (call.incoming) {
    callDesk.change(id, { ongoing: true });
    heartbeat(call, 'ongoing');
    const status = await getCallStatus(call);
    if (status && overBefore.includes(status)) showMessage(id, 'User has ended the call.', 'completed');
    return;
  }
  heartbeat(call, 'started');
  // Who calls just after a lost connection would miss that the TV rings, and give up while somebody walks to it.
  if (isDeaf(getState())) await atMost(whenStore((state) => !isDeaf(state)));
  if (!callOf(id)) return;
  const telling = call.request && appServerApi.notifyCallee(call.session.session_id, call.request);
  callDesk.change(id, { telling });
  const notified = await telling;
  callDesk.change(id, { telling: undefined });
  if (!notified?.ok) showMessage(id, 'Error connecting to the user. Please try again. ', 'failed');
  else if (!callOf(id)?.connecting)
    callDesk.after(id, 'ring', RING_TIMEOUT, () => showMessage(id, 'User is not reachable.', 'failed'));
}

export function streamCreated(id: Id, stream: FarStream) {
  const call = callOf(id);
  if (!call) return;
  callDesk.stop(id, 'tone', 'ring', 'answer', 'grace');
  callDesk.change(id, {
    streams: [...call.streams, stream],
    connected: true,
    connecting: true,
    ...(stream.hasVideo && { cameraOn: true }),
  });
}

export function streamVideo(id: Id, streamId: string, cameraOn: boolean) {
  const { streams = [] } = callOf(id) ?? {};
  if (!streams.some((stream) => stream.id === streamId)) return;
  callDesk.change(id, {
    cameraOn,
    streams: streams.map((stream) => (stream.id === streamId ? { ...stream, hasVideo: cameraOn } : stream)),
  });
}

export function streamDestroyed(id: Id, streamId: string) {
  const call = callOf(id);
  if (!call?.streams.some((stream) => stream.id === streamId)) return;
  const streams = call.streams.filter((stream) => stream.id !== streamId);
  callDesk.change(id, { streams });
  if (streams.length > 0) return;
  callDesk.after(id, 'grace', GRACE, () => {
    showMessage(id, `${nameOf(call)} got disconnected.`, 'completed');
    void updateStatus(call, 'completed');
  });
}

/** An AutoConnect call connects by itself after these seconds. */
function startCountdownTimer(id: Id) {
  callDesk.change(id, { connectingIn: COUNTDOWN });
  callDesk.every(id, 'countdown', 1000, () => {
    const left = (callOf(id)?.connectingIn ?? 0) - 1;
    callDesk.change(id, { connectingIn: left });
    if (left <= 0) callDesk.stop(id, 'countdown');
  });
}

/** The TV box has the call: it rings there, or is about to. */
function callReached(
  { id, incoming, connected, connecting, connectingIn, box_build_version }: Call,
  status: 'connecting' | 'ringing',
) {
  callDesk.stop(id, 'ring');
  if (incoming || connected) return;
  const { user } = getState();
  if (
    status === 'ringing' &&
    connectingIn === -1 &&
    ccFwPermSelector(user, 'ringing_countdown_timer', box_build_version)
  )
    startCountdownTimer(id);
  callDesk.change(id, { callingTxt: status, connecting: true });
  callDesk.play(id, 'outgoing');
  if (connecting) return;
  const patience = Number(user.appConfig?.video_call_timeout) || ANSWER_TIMEOUT;
  callDesk.after(id, 'answer', patience, () => showMessage(id, 'User did not answer the call.', 'notanswered'));
}

/** What the call's status says to the calling screen; the status of any other call says nothing. */
export function handleVideoEvt({ chat_message_id, video_call_status: status, payload }: StatusEvent) {
  const call = callDesk.find('calling');
  if (!call || !sameId(call.id, chat_message_id)) return;
  const { id, incoming, ongoing } = call;
  if (status === 'connecting' || status === 'ringing') callReached(call, status);
  if (status === 'ongoing' && !incoming && !ongoing) {
    callDesk.change(id, { ongoing: true });
    heartbeat(call, 'ongoing');
  }
  const end = ends[status];
  if (!end) return;
  callDesk.stop(id, 'tone', 'ring', 'answer');
  if (status === 'completed' && !incoming && !ongoing) {
    showMessage(id, 'Could not connect to the user.');
    void updateStatus(call, 'completed');
  } else if (status === 'completed' || (status === 'cancelled') === incoming) {
    showMessage(
      id,
      end.text.replace('${user}', () => nameOf(call)),
      status,
      payload,
    );
    void updateStatus(call, end.report);
  }
}

/** What else the TV box says in the call's socket room. */
export const roomHandlers: BusHandlers = {
  SWITCH_DETAILS({ id: switchId }) {
    const call = callOf();
    if (call) callDesk.change(call.id, { switchId });
  },
  START_AUTO_CONNECT_TIMER() {
    const call = callOf();
    if (call) startCountdownTimer(call.id);
  },
  BAD_NETWORK() {
    const call = callOf() ?? callDesk.find('broadcasting');
    if (!call) return;
    callDesk.change(call.id, { poorSubNetw: true });
    callDesk.after(call.id, 'slow network', SLOW_NETWORK, () => callDesk.change(call.id, { poorSubNetw: false }));
  },
};
