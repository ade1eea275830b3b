/*
 * Runs one live session with a TV box and hands the screen its state and orders. useSessionLife
 * frames it: it begins records, the inactivity timer and the pubsub channel, and undoes them once
 * at the end. In between, pictures come from the live page or, after a fallback, from screenshots
 * asked for over the socket. Both ways end in the store as scrnImg. The page is reached through
 * post and answers through hear; refs carry what timers, promises and that first begin must read
 * later than the render they came from.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';

import { boxCommandApi } from '@/core/api/boxCommandApi';
import { roomApi } from '@/core/api/roomApi';
import { messageService } from '@/core/bus/messageService';
import { useBus } from '@/core/bus/useBus';
import { tellFailure } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import { openRecordSelector } from '@/core/residents/openRecord';
import { openResident } from '@/core/residents/openResident';
import { useRight } from '@/core/residents/useRight';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useClose } from '@/core/routes/useClose';
import { useInView } from '@/core/routes/useInView';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { apmtDetailSelector } from '@/core/store/room';

import { phoneSession } from '../control_phone/phoneSession';
import type { LiveViewHandle } from '../shared/live_view/LiveViewPage';
import type { LiveViewOrder, webRtcPageMessage } from '../shared/live_view/messages.logic';
import { sessionRecords } from '../shared/live_view/sessionRecords';
import { useSessionLife } from '../shared/useSessionLife';
import { type Conflict, conflictOf } from './conflict.logic';
import { watchInactivity } from './inactivity';
import { followScreenshots, pictureKeeper } from './screenshots';
import { countVisit } from './visits';

/** The page says goodbye to the TV in this time. */
const GOODBYE = 2000;
/**
 * Ten minutes in milliseconds, used when the configured time is missing, zero or no number.
 */
const PATIENCE = 600_000;

type Transport = 'webRTC' | 'socket';
/**
 * The live page is the rule: any mode but "socket", a missing one included, leads to webRTC.
 */
const usual = (): Transport => (getState().user.appConfig?.vantix_mode === 'socket' ? 'socket' : 'webRTC');

/** The TV box in view and who lives with it, as the session begins. Others may be opened above it. */
function openedBox(ofRoom: boolean) {
  // Read without a subscription, because the session must stay with its box while the store moves
  // on to another.
  const state = getState();
  const { control, roomObj } = state.navigation;
  const ccId = control?.ccId ?? '';
  // Opened from a room, the session belongs to no single person; the room's id and name are used
  // instead.
  const person = ofRoom ? undefined : openRecordSelector(state);
  const isZorvek =
    openResident.isZorvekSwitch(ccId) ||
    Boolean(roomObj?.allControlCenters?.some(({ id, model }) => sameId(id, ccId) && model === 'Zorvek'));
  const roomId = person?.room_id ?? roomObj?.room?.id ?? '';
  const place = apmtDetailSelector(state.room, roomId);
  return {
    ccId,
    fwVer: control?.fwVer,
    isZorvek,
    resident: person,
    roomId,
    /** Whose TV it is. */
    name: person?.nick_name || person?.name || place?.number || place?.display_name || '',
  };
}

/**
 * A failed request and a room without residents both give undefined, and the caller then joins no
 * channel.
 */
async function firstResidentOf(roomId: Id) {
  const answer = await roomApi.getResidents(roomId);
  const first = answer.ok ? answer.data.residents[0]?.id : undefined;
  if (first === undefined) log.error('Error retrieving the chat profile.');
  return first;
}

/** Nobody looks while the app is in the background, or another screen lies on top. */
function useWatched() {
  const inView = useInView();
  const visibility = useAppSelector(({ user }) => user.appVisibilityState);
  const [away, setAway] = useState(false);
  // Phones call the app "inactive" also while somebody reads a notification over it.
  if (visibility === 'background' && !away) setAway(true);
  // Setting state while rendering makes React start over at once with the new value; the check of
  // away keeps that from repeating. "inactive" matches neither line and leaves things as they
  // were.
  if (visibility === 'active' && away) setAway(false);
  return inView && !away;
}

/** A live view of a resident's TV, from its opening to its end. */
export function useVantixSession() {
  const { controlPhone = false, fallback = false } = useRouteParams('RESIDENT_CONTROL_INDEX');
  const above = useNavigation().getParent()?.getState();
  const [box] = useState(() => openedBox(above?.routes.at(-1)?.name === routeNames.ROOM_CONTROL));
  const { ccId, resident } = box;
  const [residentId, setResidentId] = useState(resident?.id);
  // Asked for by the route or by configuration at first; later a fallback message or a reload can
  // change it.
  const [transport, setTransport] = useState<Transport>(() => (fallback ? 'socket' : usual()));
  const [conflict, setConflict] = useState<Conflict>();
  const [trouble, setTrouble] = useState<'noframes' | 'restarting'>();
  const [secondsLeft, setSecondsLeft] = useState<number>();
  const [covered, setCovered] = useState(false);
  const page = useRef<LiveViewHandle>(null);
  // Without a mounted page the order is dropped, so callers needn't ask which transport is in use.
  const post = useCallback((order: LiveViewOrder) => page.current?.post(order), []);
  // The channel's name and the page's readiness for it arrive in either order. awaited notes that
  // the page has asked, so that joinChannel can send the name after it.
  const channel = useRef({ name: '', awaited: false });
  // Besides holding the timer it tells that leaving has begun: the cover then stays, and a second
  // leave doesn't put off the first.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const over = useRef(false);
  const close = useClose();

  // Made once for the session, as the timer and the shown picture must outlive redraws. The
  // patience is therefore fixed at the first render.
  const [{ inactivity, pictures, records }] = useState(() => ({
    inactivity: watchInactivity(Number(getState().user.appConfig?.vantix_inactive_timer) || PATIENCE, {
      ask: setSecondsLeft,
      end: close,
    }),
    pictures: pictureKeeper((scrnImg) => dispatch(navigationActions.setControl({ scrnImg }))),
    records: sessionRecords('control_states', resident ? 'resident' : 'room', resident?.id ?? box.roomId),
  }));

  const joinChannel = async () => {
    const id = resident?.id ?? (await firstResidentOf(box.roomId));
    // The session may end during either wait. Joining after that would leave a channel that nobody
    // leaves again, so over is checked after each answer and before the join.
    if (id === undefined || over.current) return;
    setResidentId(id);
    const answer = await boxCommandApi.getPubsubChannel(id);
    if (!answer.ok || over.current) return;
    const name = answer.data.channel;
    messageService.send({ type: 'JOIN_SOCKET_ROOM', payload: name });
    if (channel.current.awaited) post({ type: 'pubsub_channel', payload: name });
    channel.current.name = name;
  };

  // useSessionLife keeps the function of the first render, so kind is the transport at the
  // beginning. A session that falls back from webRTC still records its end as webRTC, with the
  // fallback recorded in between.
  useSessionLife(() => {
    const kind = transport === 'socket' ? 's3' : transport;
    const phone = controlPhone ? phoneSession(ccId) : undefined;
    // Another TV's session may rest beneath this one.
    dispatch(navigationActions.setControl({ scrnImg: undefined }));
    records('started', kind);
    inactivity.moved();
    phone?.start();
    void joinChannel();
    return () => {
      // Comes first, so that answers still on their way change nothing more. The channel's name is
      // read only at the end, because it wasn't known at the beginning.
      over.current = true;
      clearTimeout(leaving.current);
      inactivity.stop();
      pictures.end();
      if (resident) void countVisit();
      // Another one may have been opened meanwhile.
      if (sameId(getState().navigation.control?.ccId, ccId)) dispatch(navigationActions.setControl(null));
      records('ended', kind);
      phone?.end();
      if (channel.current.name) messageService.send({ type: 'LEAVE_SOCKET_ROOM', payload: channel.current.name });
    };
  });

  const watched = useWatched();
  const leftAt = useRef<number>(undefined);
  const stopped = useRef(false);
  // Runs after every render and keeps the answer in a ref. As a dependency of the effect below, a
  // new conflict would run its cleanup and hang up.
  useEffect(() => {
    stopped.current = conflict !== undefined || trouble !== undefined;
  });
  // At once: a screen that is put to rest takes the page's ear along.
  useLayoutEffect(() => {
    if (!watched) return undefined;
    // Undefined at the first showing, when the page begins by itself and needs no retry.
    if (leftAt.current !== undefined) {
      // What another session has ended must not begin again by itself.
      if (!stopped.current) post({ type: 'retry' });
      // Timers may have rested meanwhile, so the absence is measured by the clock: more than the
      // patience brings the question at once, less leaves the timer as it is.
      inactivity.returned(Date.now() - leftAt.current);
      leftAt.current = undefined;
    }
    return () => {
      leftAt.current = Date.now();
      post({ type: 'hangUp' });
    };
  }, [watched, inactivity, post]);

  const screenshots = useRef<ReturnType<typeof followScreenshots>>(undefined);
  useEffect(() => {
    if (transport !== 'socket' || !watched) return undefined;
    // The name is looked up at each request, so a channel joined after the first one is used from
    // the next on.
    const followed = followScreenshots(() => void boxCommandApi.sendHBCmd(ccId, channel.current.name));
    screenshots.current = followed;
    return () => {
      followed.stop();
      screenshots.current = undefined;
    };
  }, [transport, watched, ccId]);
  useBus({
    VANTIX({ switch_id, image_url }) {
      // Pictures count only for this box and only while screenshots are followed; one that comes
      // late, after a change to webRTC, is passed over.
      if (!screenshots.current || !sameId(switch_id, ccId)) return;
      screenshots.current.arrived();
      void pictures.take(image_url);
    },
  });

  // Back from a failure of the socket, the live picture may work again.
  const reloads = useAppSelector(({ user }) => user.syncApp);
  const [reloaded, setReloaded] = useState(reloads);
  // Notices a changed counter during rendering. The new value is stored first, or this would
  // repeat without end; a counter set back to 0 leaves the transport alone.
  if (reloads !== reloaded) {
    setReloaded(reloads);
    if (reloads > 0) setTransport(usual());
  }

  // Covers the screen, hangs up and closes two seconds later. Pressing again hangs up once more
  // but doesn't lengthen the wait.
  const leave = () => {
    setCovered(true);
    post({ type: 'hangUp' });
    leaving.current ??= setTimeout(close, GOODBYE);
  };
  useRight('Vantix', resident?.id, leave);

  // Conflicts are looked for first. A conflict and missing frames clear each other here, so that
  // their dialogs don't lie on top of one another, while "restarting" outlasts further noframes
  // messages.
  const hear = (message: webRtcPageMessage) => {
    const found = conflictOf(message);
    if (found) {
      setTrouble(undefined);
      setConflict(found);
    } else if (message.type === 'noframes') {
      setConflict(undefined);
      // A box that restarts sends none.
      setTrouble((known) => known ?? 'noframes');
    } else if (message.type === 'message') dispatch(navigationActions.setControl({ scrnImg: message.data }));
    else if (message.type === 'dc_open') {
      // The name may still be empty at this moment; joinChannel then posts it again when it is
      // known.
      channel.current.awaited = true;
      post({ type: 'pubsub_channel', payload: channel.current.name });
    } else if (message.type === 'fallback') {
      records('fallback', 's3');
      setTransport('socket');
    }
  };

  /** What isn't a key of the remote says when it failed. */
  const send = async (command: Parameters<typeof boxCommandApi.sendCommand>[0]) => {
    setCovered(true);
    const answer = await boxCommandApi.sendCommand(command, ccId);
    // If the user left during the wait, the cover stays until the screen closes.
    if (leaving.current === undefined) setCovered(false);
    // Once the session is over nobody is told of a failure, though the result is still returned.
    if (!answer.ok && !over.current) tellFailure(answer, 'Error sending command to control center.');
    return answer.ok;
  };

  return {
    box,
    controlPhone,
    residentId,
    transport,
    page,
    hear,
    send,
    leave,
    covered,
    moved: inactivity.moved,
    secondsLeft,
    // The countdown's question is taken away here, since moved only starts the wait anew.
    stay() {
      setSecondsLeft(undefined);
      inactivity.moved();
    },
    exit: close,
    conflict,
    // senderId is known only when the TV was busy; after a hang-up the retry names no session to
    // end.
    takeOver() {
      post({ type: 'retry', activeSenderId: conflict?.senderId });
      setConflict(undefined);
    },
    // The dialogs go before leaving, or they would stand over the cover during the goodbye.
    giveUp() {
      setConflict(undefined);
      setTrouble(undefined);
      leave();
    },
    trouble,
    // If the command fails, the trouble stays "noframes" and its dialog lets the user try again.
    async restart() {
      if (await send({ command: 'reboot', data: {} })) setTrouble('restarting');
    },
    /** The call for the phone takes the place of this session. */
    callPhone() {
      // The box's id is stored before the session closes, and closing comes before the call's
      // screen opens, so that this session doesn't go on beneath it.
      dispatch(navigationActions.setControlPhoneCcid(ccId));
      close();
      navigateTo('SCREENSHARE_CALLING_SCREEN', { residentId: residentId ?? '', isEmergency: false });
    },
  };
}

/**
 * Derived from what the hook returns, so a changed member shows up as a type error in the
 * components that use it.
 */
export type VantixSession = ReturnType<typeof useVantixSession>;
