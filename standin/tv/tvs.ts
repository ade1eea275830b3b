/*
 * Runs the video calls of the residents' TVs and keeps their open pages up to date. The map of
 * calls, by box id, is the shared state: ring, show and callFrom fill it, while orders from a
 * page, the caller's wishes and timers change it. An order to end a call only reports a status;
 * the entry goes when statusChanged hears that the call has ended. Each change is followed by
 * show, which sends the page its whole state anew. Timers look up the call again when they fire,
 * since it may be over by then.
 */
import type { Server } from 'socket.io';

import type { videoSessionRequest } from '../../src/core/records/calls';
import type { SessionKey } from '../../src/platform/videoSession.types';
import { callRoom, say, sessionId } from '../chatEvents';
import { staffChannel, userChannel } from '../events';
import { toJson } from '../http/answer';
import { notFound } from '../http/route';
import { hear, later, outlive } from '../outlive';
import { setCallStatus } from '../routes/chat';
import type { Service } from '../service';
import { subjects } from '../subjects';
import type { Panel, Subject } from '../subjects/subject';
import {
  familyContactId,
  privateRoom,
  residentContactId,
  residentOfContact,
  roomOfContact,
  staffContactId,
} from '../world/chat';
import { fullName } from '../world/people';
import type { Account, Box, Message, Resident } from '../world/records';
import { boxesIn } from '../world/rooms';
import { relayVideo } from './video';

/**
 * How long an emergency call rings before the TV answers by itself, and how long a request for the
 * camera waits during such a call.
 */
const AUTO_CONNECT = 15_000;
/** How long a TV waits for a caller who has left the call, and for one whose connection was lost. */
const PATIENCE = { left: 2000, lost: 40_000 };
/** A phone that died while it called or rang can't end the call: longer than any phone lets it ring. */
const RING_LIMIT = 90_000;

/**
 * A call as one TV sees it. While a call rings in a room with several TVs, each has its own entry
 * with the same id.
 */
interface TvCall {
  /**
   * The id of the chat message that stands for the call; the session and the call's room are
   * derived from it.
   */
  id: string;
  /** The resident called; otherwise it rings here. */
  outgoing: boolean;
  /** The other side's account; empty for the staff. */
  withId: string;
  name: string;
  picture: string;
  ongoing: boolean;
  /** The staff's picture and voice; nobody sees or hears the resident. */
  broadcast?: true;
  /**
   * Set for emergency calls: the TV answers, and later grants the camera, without the resident.
   */
  autoConnect: boolean;
  /**
   * On from the start when the resident calls; for an incoming call the caller's request decides.
   */
  cameraOn: boolean;
  /** The caller would like to see the resident. */
  cameraAsked: boolean;
}

/** What a TV shows, and all that its page needs. */
export interface TvState {
  box: { id: string; room: string; resident: string; online: boolean };
  people: { id: string; name: string; picture: string }[];
  call?: TvCall & { session: { api_key: string; session_id: string; token: string } };
  /** Somebody looks through its camera. */
  filming?: SessionKey;
  volume: number;
  /**
   * The buttons' functions can't travel to the page, so only their names do. A press sends back
   * the panel's title and the button's name.
   */
  panels: (Omit<Panel, 'buttons'> & { buttons: string[] })[];
}

export type TvOrder =
  | { do: 'press'; panel: string; button: string; typed: string }
  | { do: 'answer' | 'decline' | 'hangUp' }
  | { do: 'refuse'; status: string }
  | { do: 'call'; to: string }
  | { do: 'camera'; on: boolean }
  | { do: 'loseNetwork'; seconds: number };

/** The key "local" tells the app to connect both sides itself, without a video provider; the token names this service's port. */
export const sessionFor = ({ url }: Pick<Service, 'url'>, messageId: string) => ({
  api_key: 'local',
  session_id: sessionId(messageId),
  token: `local:${new URL(url).port}:${messageId}`,
});

/** The residents' TVs: which call each one has, and what it does by itself. Their pages at /tv let a person play the resident. */
export const openTvs = (io: Server, service: Service) => {
  const namespace = io.of('/tv');
  // By box id. Entries are replaced, not altered, so a call read earlier keeps its old values.
  const calls = new Map<string, TvCall>();
  const filming = new Map<string, SessionKey>();
  const boxesWith = (id: string) => [...calls.entries()].filter(([, call]) => call.id === id).map(([box]) => box);
  const messageOf = (id: string): Message => service.world.messages.get(id) ?? notFound();
  // Leaves the map of calls alone; only the status of the message is set here.
  const report = (id: string, status: string, extra?: Record<string, unknown>) =>
    setCallStatus({ service, world: service.world }, messageOf(id), status, extra);
  // Checks when the time is up whether the call is still on a TV and unanswered. One that was
  // answered or has gone is left alone.
  const limitRinging = (id: string) =>
    later(service, RING_LIMIT, () => boxesWith(id).some((box) => !calls.get(box)?.ongoing) && report(id, 'timeout'));
  const tellCallers = (id: string, type: string, payload: object = {}) =>
    service.send([callRoom(id)], type, { facility_id: messageOf(id).facility_id, ...payload });

  // Only a caller leaving an ongoing call matters here. The call ends if, after the wait, it is
  // still on a TV and the caller has not come back. A lost connection gets 40 seconds and a
  // deliberate exit 2.
  const video = relayVideo(io, (session, isTv, lost) => {
    const call = [...calls.values()].find(({ id }) => sessionId(id) === session);
    if (!call?.ongoing || isTv) return;
    later(service, lost ? PATIENCE.lost : PATIENCE.left, () => {
      if (boxesWith(call.id).length > 0 && !video.has(session, false)) report(call.id, 'completed');
    });
  });

  // Built afresh for each drawing and each press, so a button acts on the present state. Subjects
  // without a panel for this box drop out.
  const panelsOf = (box: Box) => {
    const resident = service.world.residents.find({ room_id: box.room_id });
    return resident
      ? (subjects as readonly Subject[]).flatMap((subject) => subject.panel?.({ service, box, resident }) ?? [])
      : [];
  };

  // Gathers everything from the world at each call and stores nothing. The page's token is the
  // usual one with ":tv" added, which the app's side doesn't get.
  const stateOf = (box: Box): TvState => {
    const { world } = service;
    const resident = world.residents.find({ room_id: box.room_id });
    const family = world.links
      .where({ resident_id: resident?.id ?? '' })
      .flatMap((link) => world.accounts.get(link.account_id) ?? []);
    const community = world.communities.get(box.community_id);
    const call = calls.get(box.id);
    const session = call && sessionFor(service, call.id);
    return {
      box: {
        id: box.id,
        room: world.subRooms.get(box.sub_room_id)?.name ?? '',
        resident: resident?.name ?? '',
        online: box.online,
      },
      people: [
        ...family.map((one) => ({ id: one.id, name: fullName(one) || one.email, picture: one.picture })),
        { id: '', name: `${community?.name ?? ''} Staff`, picture: community?.picture ?? '' },
      ],
      volume: service.screens.of(box.id).volume,
      panels: panelsOf(box).map(({ buttons = {}, ...panel }) => ({ ...panel, buttons: Object.keys(buttons) })),
      filming: filming.get(box.id),
      ...(call && session && { call: { ...call, session: { ...session, token: `${session.token}:tv` } } }),
    };
  };
  // Without an open page for this box, the state isn't even gathered.
  const show = (boxId: string) => {
    const box = service.world.boxes.get(boxId);
    if (box && namespace.adapter.rooms.has(boxId))
      namespace.to(boxId).emit('state', JSON.parse(toJson(stateOf(box), service.url)));
  };
  // Does nothing when the TV has no call, so late timers can't bring one back.
  const change = (boxId: string, fields: Partial<TvCall>) => {
    const call = calls.get(boxId);
    if (!call) return;
    calls.set(boxId, { ...call, ...fields });
    show(boxId);
  };

  // Takes the call off this TV alone and reports no status, so it goes on for the others.
  const leave = (boxId: string) => {
    calls.delete(boxId);
    show(boxId);
  };
  // Only an incoming call that still rings can be answered. A second answer, a call from here and
  // a broadcast, which counts as ongoing from the start, all stop at the first check.
  const answer = (boxId: string) => {
    const call = calls.get(boxId);
    if (!call || call.ongoing || call.outgoing) return;
    // One TV takes the call, and the others in the room stop ringing.
    for (const other of boxesWith(call.id)) {
      if (other !== boxId) leave(other);
    }
    change(boxId, { ongoing: true });
    service.liveViews.interrupt(boxId, call.autoConnect ? 'autoconnect' : 'video_call', call.withId);
    // Several TVs may have rung, so the caller learns which one answered.
    service.send([callRoom(call.id)], 'SWITCH_DETAILS', { id: boxId });
    report(call.id, 'ongoing');
  };
  // The caller gets a reply only to a request. If the resident switches the camera unasked, just
  // the state changes.
  const setCamera = (boxId: string, on: boolean) => {
    const call = calls.get(boxId);
    if (!call) return;
    if (call.cameraAsked)
      tellCallers(call.id, 'CAMERA_ACK', { command: 'camera_ack', op: on ? 'accepted' : 'declined' });
    change(boxId, { cameraOn: on, cameraAsked: false });
  };

  /** The resident calls a relative or, without one, the community's staff. */
  const callFrom = (resident: Resident, to?: Account) => {
    const { world } = service;
    const contact = to ? familyContactId(to.id) : staffContactId(resident.community_id);
    const room = privateRoom(world, resident.community_id, [contact, residentContactId(resident.id)]);
    // The message comes first, because its id names the call in all that follows.
    const message = say(service, room, {
      chat_contact_id: residentContactId(resident.id),
      message_type: 'video_call',
      video_call_status: 'ringing',
    });
    // Only the room's first TV shows an outgoing call. Without a TV the call still goes out, with
    // an empty switch_id.
    const box = boxesIn(world, resident.room_id)[0];
    if (box) {
      calls.set(box.id, {
        id: message.id,
        outgoing: true,
        withId: to?.id ?? '',
        name: to ? fullName(to) : (world.communities.get(resident.community_id)?.name ?? ''),
        picture: to?.picture ?? '',
        ongoing: false,
        autoConnect: false,
        cameraOn: true,
        cameraAsked: false,
      });
      show(box.id);
      limitRinging(message.id);
    }
    service.send([to ? userChannel(to.id) : staffChannel(resident.community_id)], 'VIDEO_CALL', {
      facility_id: resident.community_id,
      ...sessionFor(service, message.id),
      payload: {
        msg_id: message.id,
        facility_id: resident.community_id,
        resident_id: resident.id,
        room_id: resident.room_id,
        chat_room_id: room.id,
        switch_id: box?.id ?? '',
        box_build_version: box?.state.release_version ?? '',
        caller_name: resident.name,
        caller_img_url: resident.picture,
      },
    });
    return { chat_message_id: message.id };
  };

  // Pressing, calling, answering and the camera come first, as they need no call or check for it
  // themselves. For a broadcast, the remaining orders only take it off this TV. Hanging up gives
  // "cancelled" when the resident called and nobody has answered yet, and "completed" otherwise.
  const obey = (boxId: string, order: TvOrder) => {
    const call = calls.get(boxId);
    const box = service.world.boxes.get(boxId);
    const resident = box && service.world.residents.find({ room_id: box.room_id });
    if (order.do === 'press')
      panelsOf(box!)
        .find(({ title }) => title === order.panel)
        ?.buttons?.[order.button]?.(order.typed);
    else if (order.do === 'call' && resident) callFrom(resident, service.world.accounts.get(order.to));
    else if (order.do === 'answer') answer(boxId);
    else if (order.do === 'camera') setCamera(boxId, order.on);
    else if (!call) return;
    else if (call.broadcast) leave(boxId);
    else if (order.do === 'decline') report(call.id, 'rejected');
    else if (order.do === 'refuse') report(call.id, order.status);
    else if (order.do === 'hangUp') report(call.id, call.outgoing && !call.ongoing ? 'cancelled' : 'completed');
    else if (order.do === 'loseNetwork') video.cut(sessionId(call.id), true, order.seconds);
  };

  namespace.on('connection', (socket) => {
    const boxId = String(socket.handshake.auth.box);
    // Joining comes before show, which sends nothing to a room without members.
    void socket.join(boxId);
    show(boxId);
    hear(socket, 'order', (order) => obey(boxId, order as TvOrder));
  });

  let due = false;

  return {
    callFrom,
    /** Something may have changed: the open pages are drawn anew. */
    refresh: () => {
      // Many changes in a row lead to one drawing, after the current work is done. Without open
      // pages nothing is scheduled.
      if (due || namespace.sockets.size === 0) return;
      due = true;
      setImmediate(() => {
        // Cleared before the drawing, so that a change during it can schedule the next one.
        due = false;
        for (const { handshake } of namespace.sockets.values())
          void outlive('A TV', () => show(String(handshake.auth.box)));
      });
    },
    callOn: (boxId: string) => {
      // A broadcast doesn't count as a call.
      const call = calls.get(boxId);
      return call?.broadcast ? undefined : call;
    },
    /** Whose page is open sends its camera's picture to this viewer, or to nobody any more. */
    film: (boxId: string, viewer?: string) => {
      const session = sessionFor(service, viewer ?? '');
      if (viewer) filming.set(boxId, session);
      else filming.delete(boxId);
      show(boxId);
      return session;
    },
    reset: () => {
      calls.clear();
      service.screens.reset();
      service.phones.reset();
    },
    cut: (messageId: string, tv: boolean, seconds: number) => video.cut(sessionId(messageId), tv, seconds),

    /** A call from the app reaches the TVs that are online. */
    ring: ({ caller, recipients, payload }: videoSessionRequest) => {
      const { world } = service;
      const { id = '' } = recipients[0] ?? {};
      // The recipient may be a resident's contact, a resident's own id or the contact of a room,
      // tried in this order.
      const resident = residentOfContact(world, id) ?? world.residents.get(id);
      // A switch_id narrows the call to that one TV.
      const boxes = boxesIn(world, resident?.room_id ?? roomOfContact(world, id)?.id ?? '').filter(
        (box) => box.online && (!payload.switch_id || payload.switch_id === box.id),
      );
      const autoConnect = payload.emergency === true;
      // "User_42" becomes "42".
      const callerId = caller.id.replace('User_', '');
      // Looks for calls in the way before any new entry is written. An ordinary call gives up at
      // the first busy TV and rings nowhere; an emergency ends the calls it finds. A broadcast is
      // simply replaced.
      for (const box of boxes) {
        const current = calls.get(box.id);
        if (!current || current.broadcast) continue;
        if (!autoConnect)
          return report(payload.msg_id, 'busyonanothercall', {
            reason: 'video_call',
            activeId: `call_${current.withId}`,
          });
        report(current.id, 'completed', { reason: 'auto_connect', activeId: `call_${callerId}` });
      }
      // With no TV online, no status is reported.
      if (boxes.length === 0) return undefined;

      for (const box of boxes) {
        calls.set(box.id, {
          id: payload.msg_id,
          outgoing: false,
          withId: callerId,
          name: payload.caller_name,
          picture: payload.caller_img_url ?? '',
          ongoing: false,
          autoConnect,
          cameraOn: payload.turn_on_webcam === true,
          cameraAsked: false,
        });
        show(box.id);
      }
      // Reported once for the call, after each TV has its entry.
      report(payload.msg_id, 'ringing');
      limitRinging(payload.msg_id);
      if (!autoConnect) return undefined;
      tellCallers(payload.msg_id, 'START_AUTO_CONNECT_TIMER');
      // Only the first TV answers by itself, and answer then silences the others.
      const [first] = boxes;
      // The id is compared because the call may have ended or given way to another meanwhile. An
      // immediate connection still passes through the timer, with no delay.
      later(
        service,
        payload.connect_immediately ? 0 : AUTO_CONNECT,
        () => first && calls.get(first.id)?.id === payload.msg_id && answer(first.id),
      );
      return undefined;
    },

    /** The TVs of a group's residents show a broadcast, unless there is a call on them. */
    show: ({ caller, recipients, payload }: videoSessionRequest) => {
      const { world } = service;
      const members = world.groups.get(recipients[0]?.id)?.members ?? [];
      for (const box of members.flatMap((id) => boxesIn(world, world.residents.get(id)?.room_id ?? ''))) {
        const current = calls.get(box.id);
        // A newer broadcast replaces an older one, but a call, even one that only rings, stays.
        if (!box.online || (current && !current.broadcast)) continue;
        calls.set(box.id, {
          id: payload.msg_id,
          outgoing: false,
          withId: caller.id,
          name: payload.topic,
          picture: '',
          ongoing: true,
          broadcast: true,
          autoConnect: false,
          cameraOn: false,
          cameraAsked: false,
        });
        show(box.id);
      }
    },

    /** A call that has ended leaves its TVs; one that the family has answered begins there. */
    statusChanged: ({ id, video_call_status: status }: Message, ended: boolean) => {
      // boxesWith returns a new array, so entries can be deleted during the loop.
      for (const box of boxesWith(id)) {
        if (ended) calls.delete(box);
        else if (status === 'ongoing') change(box, { ongoing: true });
        show(box);
      }
    },

    /** What the caller wants of the TV during the call. */
    heard: (room: string, { command, data }: { command?: string; data?: { op?: string } }) => {
      // Only the room is known here, so the call is found by comparing rooms.
      const entry = [...calls.entries()].find(([, call]) => callRoom(call.id) === room);
      if (!entry) return;
      const [boxId, call] = entry;
      const box = service.world.boxes.get(boxId);
      // A key pressed by the caller works like one on the TV's own remote.
      if (box && command === 'control') service.screens.press(box, data?.op ?? '');
      else if (data?.op === 'enable') {
        // The request waits for the resident. In an emergency call it is granted after 15 seconds,
        // unless it was answered or dismissed before. Of the remaining wishes, connect_now turns
        // the camera on and any other turns it off.
        change(boxId, { cameraAsked: true });
        if (call.autoConnect)
          later(service, AUTO_CONNECT, () => calls.get(boxId)?.cameraAsked && setCamera(boxId, true));
      } else if (data?.op === 'dismiss') change(boxId, { cameraAsked: false });
      else setCamera(boxId, data?.op === 'connect_now');
      // Needed for the keys: press may have changed the volume, which the page also shows.
      show(boxId);
    },
  };
};

export type Tvs = ReturnType<typeof openTvs>;
