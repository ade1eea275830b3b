import { clientApi } from '@/core/api/clientApi';
import { messageService } from '@/core/bus/messageService';
import { envConfig } from '@/core/config/envConfig';
import { tellError } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { Notification } from '@/core/push/notification';
import type { IncomingCall } from '@/core/records/calls';
import type { Id } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { getState } from '@/core/store/access';
import { followStore, whenStore } from '@/core/store/followStore';
import { isLookedAt, whenLookedAt } from '@/core/store/lookedAt';
import { wait } from '@/core/time/wait';
import { callScreen } from '@/platform/callScreen';
import type { CallScreenEvent } from '@/platform/callScreen.types';
import { nativeAlert } from '@/ui/popups/nativeAlert';

import { callDesk } from '../shared/callDesk';
import { getCallStatus, showMissedCall, updateStatus } from '../shared/callReports';
import { hangUp } from '../shared/onCall';
import {
  callTimeout,
  declineCall,
  endMissed,
  endOnPhone,
  hideIncoming,
  onAccept,
  recordOf,
  ring,
  ringHere,
  ringWhenFree,
  showIfWaiting,
  waits,
  wasMissed,
} from '../shared/ringing';
import { notifyTv, openScreenshare } from './screenshare';

const PASS = 3000;
/** Passes after which a call is given up: taken up by the app, and rung by the phone alone. */
const MOST_PASSES = { app: 14, phone: 8 };
/** A push older than this has nothing to do with the app's coming to the front. */
const FRESH = 2000;
/** Whoever opens the app while a notice rings waits no longer for the server to say whether the call is still on. */
const ASK_FOR = 1000;
/** iPhones don't show a call that an ordinary push has announced, and don't say so. */
const DISPLAY_WITHIN = 2000;
/** Who has answered on the call screen may have to open the app by hand. While it waits, no other call rings. */
const OPEN_WITHIN = 60_000;

interface Named {
  callUUID: string;
}
interface Displayed extends Named {
  payload?: { custom_data?: { data?: { payload?: IncomingCall } } };
}
interface Stored extends IncomingCall {
  uuid: string;
  timestamp: number;
}

const isScreenshare = ({ payload }: IncomingCall) => payload.type === 'RESIDENT_RELATIVE_SS';

const noticeIn = ({ payload }: Displayed) => payload?.custom_data?.data?.payload;

/** What the push left for the call screen; whoever asks first gets it. */
async function takeNotice({ callUUID }: Named) {
  const notice =
    (await appStorage.get<IncomingCall>(callUUID, true)) ??
    (await appStorage.get<IncomingCall>(callUUID.toLowerCase(), true));
  return notice?.payload ? notice : undefined;
}

/** Nobody tells an app in the background how a ringing call goes on: it asks. Resolves with the first answer. */
function watch(notice: IncomingCall, by: keyof typeof MOST_PASSES) {
  const record = recordOf(notice);
  const { id } = record;
  let passes = 0;
  const pass = async () => {
    const givesUp = passes >= MOST_PASSES[by];
    const status = givesUp ? undefined : await getCallStatus(record);
    const call = callDesk.find('ringing', id);
    // Declined, ended or being answered, perhaps while the server was asked.
    if (!call || call.answering) return;
    if (givesUp) void callTimeout(notice, by === 'phone');
    else if (wasMissed(status)) {
      if (by === 'app') void updateStatus(record, 'timeout');
      endMissed(call, by === 'phone');
    } else if (!waits(status)) hideIncoming({ request_id: id });
  };
  callDesk.every(id, 'watch', PASS, () => {
    passes += 1;
    void pass();
  });
  return pass();
}

/** A push made the phone ring, and brought the app to the front or started it. */
async function handleAndroidCallData() {
  // A push that starts the app may bring it to the front a moment later: then it is taken up once more.
  const stored = await appStorage.get<Stored>(envConfig.callData, isLookedAt(getState()));
  if (!stored?.uuid || Date.now() - stored.timestamp >= FRESH) return;
  const { uuid, timestamp: _, ...notice } = stored;
  if (isScreenshare(notice)) return;
  const { id } = recordOf(notice);
  if (ring(notice, { uuid }) === 'rings') callDesk.after(id, 'not displayed', DISPLAY_WITHIN, () => ringHere(id));
  if (callDesk.find('ringing', id)?.uuid) void watch(notice, isLookedAt(getState()) ? 'app' : 'phone');
}

async function giveUpScreenshare(call: Named) {
  const notice = await takeNotice(call);
  if (!notice) return;
  await endOnPhone(call.callUUID);
  await showMissedCall(notice);
}

let unseen: IncomingCall | undefined;

/** The socket told of a call while nobody looked at the app. Its push may come late, or never. */
export const ringOnReturn = (notice: IncomingCall) => {
  unseen = notice;
};

async function onReturn() {
  const notice = unseen;
  unseen = undefined;
  await handleAndroidCallData();
  if (notice) await showIfWaiting(notice);
}

async function onIncomingCallDisplayed(event: Displayed) {
  const { callUUID } = event;
  const given = noticeIn(event);
  const notice = given ?? (await appStorage.get<IncomingCall>(callUUID));
  if (!notice?.payload) return;
  if (given) await appStorage.store(callUUID.toLowerCase(), given);
  if (isScreenshare(notice)) {
    notifyTv(notice.payload.uuid ?? '', 'received');
    setTimeout(() => void giveUpScreenshare({ callUUID }), PASS * MOST_PASSES.phone);
    return;
  }
  const { id } = recordOf(notice);
  const answer = ring(notice, { uuid: callUUID });
  callDesk.stop(id, 'not displayed');
  if (answer === 'rings') {
    void updateStatus(recordOf(notice), 'ringing');
    void watch(notice, 'phone');
  } else if (callDesk.find('ringing', id)) callDesk.change(id, { uuid: callUUID });
  else await endOnPhone(callUUID);
  if (answer === 'busy') void ringWhenFree(notice, { uuid: callUUID });
}

const ringByNotice = ({ payload }: IncomingCall) => callScreen?.ring(`Call from ${payload.caller_name ?? ''}`);

/** Who opens the app while the notice rings is asked there, as if the TV had asked just then. */
async function askWithoutScreen(call: Named, notice: IncomingCall) {
  const uuid = notice.payload.uuid ?? '';
  notifyTv(uuid, 'received');
  // A call has the notice, or the user's ear.
  if (!callDesk.isBusy() && !isLookedAt(getState())) ringByNotice(notice);
  await Promise.race([whenLookedAt(), wait(PASS * MOST_PASSES.phone)]);
  if (!callDesk.isBusy()) callScreen?.ring(null);
  if (!isLookedAt(getState())) await giveUpScreenshare(call);
  else if (await takeNotice(call)) {
    // The app may only be starting.
    await whenStore(({ navigation }) => Boolean(navigation.currentRouteName));
    messageService.send({ type: 'RESIDENT_RELATIVE_SS', payload: { uuid } });
  }
}

/** A notice rings instead. Who opens the app then may answer as long as if the call had opened it. */
async function ringWithoutScreen({ callUUID }: Named) {
  const notice = await appStorage.get<IncomingCall>(callUUID);
  if (!notice?.payload) return;
  if (isScreenshare(notice)) {
    await askWithoutScreen({ callUUID }, notice);
    return;
  }
  const { id } = recordOf(notice);
  const answer = ring(notice, { uuid: callUUID });
  if (!callDesk.find('ringing', id)) {
    await endOnPhone(callUUID);
    if (answer === 'busy') void ringWhenFree(notice, { uuid: callUUID });
    return;
  }
  callDesk.stop(id, 'not displayed');
  // It may have rung in the app before its user left it.
  callDesk.change(id, { uuid: callUUID });
  if (!isLookedAt(getState())) {
    void watch(notice, 'phone');
    callDesk.keep(id, 'tone', () => {
      ringByNotice(notice);
      return () => callScreen?.ring(null);
    });
    await whenLookedAt();
  }
  // Android may have stopped the app since, and somebody else may have taken the call.
  await Promise.race([watch(notice, 'app'), wait(ASK_FOR)]);
  ringHere(id);
}

function leaveUnopened(id: Id) {
  if (!isLookedAt(getState()) && !callDesk.find('calling', id)?.published) callDesk.leave(id);
}

async function answerCall(call: Named) {
  const notice = await takeNotice(call);
  const fail = () => tellError('Unable to connect to the call.', 'Call Connect');
  const leave = () => callScreen?.end(call.callUUID, true);
  if (notice) callScreen?.toForeground();
  if (!notice) fail();
  else if (isScreenshare(notice)) openScreenshare(notice.payload.uuid ?? '');
  else
    void onAccept(notice).then((asked) => {
      if (!asked) fail();
      const { id } = recordOf(notice);
      if (callDesk.find('calling', id)) {
        callDesk.keep(id, 'call screen', () => leave);
        callDesk.after(id, 'opened', OPEN_WITHIN, () => leaveUnopened(id));
      } else leave();
    });
  await endOnPhone(call.callUUID);
  if (!notice || isScreenshare(notice)) leave();
}

async function endCall(call: Named, given?: IncomingCall) {
  const notice = given ?? (await takeNotice(call));
  if (!notice) return;
  if (isScreenshare(notice)) notifyTv(notice.payload.uuid ?? '', 'declined');
  else declineCall(notice);
}

/** What the call screen did before the app ran: only the last call counts, and what the user did last with it. */
async function onDidLoadWithCKEvents(events: { name: string; data: Displayed }[]) {
  let displayed: Displayed | undefined;
  let last: (typeof events)[number] | undefined;
  for (const event of events) {
    if (event.name.endsWith('DidDisplayIncomingCall')) [displayed, last] = [event.data, undefined];
    else if (/Perform(Answer|End)CallAction$/.test(event.name)) last = event;
  }
  if (!displayed) return;
  if (last?.name.endsWith('EndCallAction')) {
    await endCall(last.data, noticeIn(displayed));
    return;
  }
  await onIncomingCallDisplayed(displayed);
  if (last) await answerCall(last.data);
}

let deviceToken = '';

/** Calls may be pushed to this phone while nobody looks at the app. */
function onVoipRegister(token = deviceToken) {
  deviceToken = token;
  const access_token = getState().user.profile?.access_token;
  if (deviceToken && access_token) void clientApi.clientToken({ device_token: deviceToken, access_token });
}

function hangUpOnPhone() {
  const call = callDesk.find('calling');
  if (call) hangUp(call.id);
}

const handlers: Partial<Record<CallScreenEvent, (details: never) => void | Promise<void>>> = {
  answerCall,
  endCall,
  hangUp: hangUpOnPhone,
  didDisplayIncomingCall: onIncomingCallDisplayed,
  didNotDisplay: ringWithoutScreen,
  didLoadWithCKEvents: onDidLoadWithCKEvents,
  register: onVoipRegister,
};

/** Does what the user chooses on the phone's own call screen, from the app's start on. */
export function setupNotificationListeners() {
  Notification.addListeners((event, details) => {
    log.debug('call screen', event);
    Promise.resolve(handlers[event]?.(details as never)).catch((error: unknown) =>
      log.error('call screen', event, error),
    );
  });
  followStore(
    ({ user }) => user.profile?.access_token,
    () => onVoipRegister(),
  );
  // Nobody returns to an app that a push has started without a window.
  if (!isLookedAt(getState())) void handleAndroidCallData();
  followStore(isLookedAt, (looked) => {
    if (looked) void onReturn();
  });
}

export function checkOverlayPermission() {
  if (!callScreen || callScreen.mayCoverOthers()) return;
  nativeAlert('', 'App needs permission to overlay over other apps', [
    { text: 'OK', onPress: () => callScreen?.askToCoverOthers() },
  ]);
}
