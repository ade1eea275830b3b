import { isUserAnAdmin } from '@/core/access/roles';
import { assistRequestApi, complete } from '@/core/api/assistRequestApi';
import type { BusMap } from '@/core/bus/busMap';
import type { BusHandlers } from '@/core/bus/useBus';
import { rememberAsker } from '@/core/community/asker';
import { inTurn } from '@/core/http/inTurn';
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions, type AssistTab, type KnownRequest } from '@/core/store/assist';
import { followStore } from '@/core/store/followStore';
import { residentActions } from '@/core/store/resident';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';
import { pauseAfter } from '@/core/time/pauses';

import { type About, isAbout, isAssigned, tabsOf } from './lists.logic';
import { readRequests } from './readRequests';

// The register of requests: the board, residents' lists and the red marks all show what stands here. Of two answers about a
// request, the one that was asked for later counts, whichever comes first. Events only say that a request has changed: its
// record is then read from the server.

const PER_PAGE = 30;
/** The server and the colleague's phone both tell of a change: events within this time lead to one read. */
const TOGETHER = 300;
/** So long after a failed read, or a closing that shifted pages during a load, the whole list is loaded again. */
const READ_AGAIN = 2000;
/** A colleague's phone tells of a closed request up to so long after the server has closed it. */
const TOLD_WITHIN = 5000;
/** The event of a message may come so long after an answer that counts the message already. */
const ON_ITS_WAY = 2000;
/** The server limits how much a phone asks: of a burst of changes, only so many records are read one by one. */
const SINGLY = { records: 20, within: 10_000, else: 5000 };

type Test = (request: AssistRequest) => boolean;
const allOf = { assigned: 'all', with_chat_rooms: true } as const;
type ChatRoom = NonNullable<AssistRequest['chat_room']>;

/** Numbers what is asked of the server: the larger, the later. */
let asked = 0;

const isStaff = () => isUserAnAdmin(getState().user.profile?.role);
const known = () => getState().assist.register.known;

/** The register of one user in one community. Each has its own, so that a load that hangs delays none in the next community. */
function openRegister() {
  const sameAsker = rememberAsker();
  let wasLeft = false;
  /** Once left, a register stays closed: a user who comes back gets a new one. */
  const isOpen = () => !(wasLeft ||= !sameAsker());

  const awaited = new Set<Id>();
  let burst = { began: 0, records: 0 };
  /** Finds the requests that have changed during a load: its pages may be older, so they are read again. */
  let duringLoad: Test[] | undefined;
  let pagesReadAt = -Infinity;
  let failures = 0;
  let again: { at: number; timer: ReturnType<typeof setTimeout> } | undefined;
  /** The chats in which something was written or read, and when: an answer that was asked for before may not count it. */
  const chats = new Map<Id, number>();

  /** Loads the list after a pause; when called more than once, only at the earliest time. */
  function loadAgain(after: number) {
    const at = Date.now() + after;
    if (again && again.at <= at) return;
    clearTimeout(again?.timer);
    again = { at, timer: setTimeout(() => void load(), after) };
  }

  /**
   * Puts in what came, unless something newer is known. `all` marks a whole list of open requests, of the community or of what
   * it is `about`: what isn't in the list was closed when it was asked for.
   */
  function take(came: readonly KnownRequest[], all?: { asked: number; about?: About }) {
    const before = getState().assist.register;
    const now = new Map(before.known.map((one) => [String(one.request.id), one]));
    for (const one of came) {
      const id = String(one.request.id);
      const held = now.get(id);
      if (one.asked >= (held?.asked ?? (one.request.closed ? 0 : before.loaded))) {
        now.delete(id);
        now.set(id, one);
      } else if (!held) read(id);
    }
    for (const [id, one] of all ? now : []) {
      if (one.request.closed || one.asked >= all!.asked || !isAbout(one.request, all!.about ?? {})) continue;
      // In a list of several pages, a request may have moved to a page that was read already: its own record tells.
      if (came.length < PER_PAGE || one.asked < before.loaded) now.delete(id);
      else read(id);
    }

    const tabs: Record<AssistTab, AssistRequest[]> = { me: [], unassigned: [], assigned: [] };
    const userId = getState().user.profile?.id;
    for (const { request } of now.values()) for (const tab of tabsOf(request, userId)) tabs[tab].push(request);
    const loaded = all && !all.about ? all.asked : before.loaded;
    dispatch(assistActions.setRegister({ known: [...now.values()], loaded }));
    dispatch(assistActions.setTabRequests(tabs));
    for (const { requestId: id } of getState().user.notices)
      if (id && !now.has(String(id)) && before.known.some(({ request }) => sameId(request.id, id)))
        dispatch(userActions.withdrawNotice(id));
  }

  const answered = (requests: readonly AssistRequest[], at: number): KnownRequest[] =>
    requests.map((request) => {
      if ((chats.get(String(request.chat_room?.id)) ?? 0) > at) read(request.id);
      return { request, asked: at, came: Date.now() };
    });

  function read(id: Id) {
    if (awaited.has(id) || !isStaff()) return;
    if (Date.now() - burst.began > SINGLY.within) burst = { began: Date.now(), records: 0 };
    burst.records += 1;
    if (burst.records > SINGLY.records) {
      loadAgain(SINGLY.else);
      return;
    }
    awaited.add(id);
    setTimeout(async () => {
      awaited.delete(id);
      const at = (asked += 1);
      const answer = isOpen() && (await assistRequestApi.getAssistRequest(id));
      if (!answer || !isOpen()) return;
      if (!answer.ok) {
        log.error('Error retrieving Assist Request object, Dynamic Update Failed');
        loadAgain(READ_AGAIN);
        return;
      }
      const { closed, resident_id } = answer.data;
      take(answered([answer.data], at));
      if (closed && (duringLoad || Date.now() - pagesReadAt < TOLD_WITHIN)) loadAgain(READ_AGAIN);
      // While the whole list can't be loaded, the resident's mark goes by their own requests.
      if (failures && resident_id && !getState().assist.register.loaded) void loadOwn({ resident_id });
    }, TOGETHER);
  }

  /** Loads all open requests of the community. */
  const load = inTurn(async () => {
    clearTimeout(again?.timer);
    again = undefined;
    if (!isStaff() || !isOpen()) return;
    const at = (asked += 1);
    duringLoad = [];
    const { items, failed } = await readRequests({ ...allOf, closed: false }, PER_PAGE, isOpen);
    const changed = duringLoad;
    duringLoad = undefined;
    if (!isOpen()) return;

    take(answered(items, at), failed ? undefined : { asked: at });
    changed.forEach(readThose);
    dispatch(statusActions.setRequestsStatus(failed ? 'error' : 'success'));
    pagesReadAt = items.length < PER_PAGE ? -Infinity : Date.now();
    failures = failed ? failures + 1 : 0;
    if (failed) loadAgain(pauseAfter(failures));
  });

  /** Loads the requests of one resident or apartment: the resolved ones, or the open ones where the whole list doesn't come. */
  async function loadOwn(about: About, closed = false): Promise<ServerResponse> {
    const at = (asked += 1);
    const { items, failed } = await readRequests({ ...allOf, closed, ...about }, closed ? 10 : PER_PAGE, isOpen);
    if (isOpen()) {
      take(answered(items, at), failed || closed ? undefined : { asked: at, about });
      if (!failed && !closed) mark(about.resident_id);
    }
    return failed ? { ok: false, reason: 'unanswered', data: {} } : { ok: true, data: {} };
  }

  /** Reads the records of the open requests that a change concerns. */
  function readThose(isConcerned: Test) {
    duringLoad?.push(isConcerned);
    for (const { request } of known()) if (!request.closed && isConcerned(request)) read(request.id);
  }

  return {
    isOpen,
    load,
    loadOwn,
    read,
    readThose,
    /** Shows a new request at once, and reads its record afterwards: a failed read must not hide a call for help. */
    raise(raised: AssistRequest) {
      if (!known().some(({ request }) => sameId(request.id, raised.id)))
        take([{ request: complete(raised), asked: (asked += 1) }]);
      read(raised.id);
    },
    /** Counts a chat's messages on the phone, so that not every phone of the staff asks the server for each message. */
    count(chatId: Id | undefined, change: (now: ChatRoom) => Partial<ChatRoom>) {
      chats.set(String(chatId), (asked += 1));
      const found = known().find(({ request }) => !request.closed && sameId(request.chat_room?.id, chatId));
      if (!found) return;
      const { request, came = -Infinity } = found;
      const chat_room = { ...request.chat_room!, ...change(request.chat_room!) };
      if (Date.now() - came < ON_ITS_WAY) read(request.id);
      else take([{ ...found, request: { ...request, chat_room } }]);
    },
  };
}

let current: ReturnType<typeof openRegister> | undefined;
const register = () => (current?.isOpen() ? current : (current = openRegister()));

export const loadRequests = () => register().load();
export const loadOwnRequests = (about: About, closed: boolean) => register().loadOwn(about, closed);

const change = ({ assist_request, id = assist_request?.id }: BusMap['ASSIST_REQUEST_ASSIGNED']) =>
  id && register().read(id);

export const requestEvents: BusHandlers = {
  NEW_ASSIST_REQUEST: ({ assist_request: raised }) => raised?.id && isStaff() && register().raise(raised),
  ASSIST_REQUEST_ASSIGNED: change,
  ASSIST_REQUEST_UNASSIGNED: change,
  ASSIST_REQUEST_STATUS_UPDATED: change,
  ASSIST_REQUEST_RESOLVED_V2: change,
  RECEIVE_NEW_CHAT_MESSAGE({ message, chat_room_creator_type: kind, chat_contact_type: writer }) {
    if (kind === 'AssistRequestChat' && writer === 'Resident')
      register().count(message?.chat_room_id, ({ unread_messages = 0 }) => ({ unread_messages: unread_messages + 1 }));
  },
  READ_CHAT_MESSAGE: ({ chat_room_id }) => register().count(chat_room_id, () => ({ unread_messages: 0 })),
  CALLBACK_REQUEST_RESOLVED: ({ chat_room_id }) =>
    register().readThose(({ chat_room }) => sameId(chat_room?.id, chat_room_id)),
  // Requests bring the names of their resident and apartment, which these events change.
  RESIDENT_APMT_CHANGE: () => void loadRequests(),
  RESIDENT_REMOVED: (gone) => register().readThose(({ resident_id: id }) => sameId(id, gone?.resident_id)),
  RESIDENT_UPDATED: (now) =>
    register().readThose(
      ({ resident_id: id }) => sameId(id, now?.resident_id) || sameId(id, now?.selected_aptmt_resident_id),
    ),
  UPDATE_ROOM: (now) =>
    register().readThose(
      ({ resident_id: id, room_id, origin_room_id }) =>
        [room_id, origin_room_id].some((room) => sameId(room, now?.room_id)) ||
        [now?.resident_id, now?.resident_removed_id].some((resident) => sameId(resident, id)),
    ),
};

/** Counts the residents' open requests for their red marks, once all are known or, with `own`, those of this resident. */
function mark(own?: Id) {
  const { assist, resident } = getState();
  const { loaded } = assist.register;
  if (!loaded && !own) return;
  const open: Record<Id, number> = {};
  for (const { request } of assist.register.known)
    if (!request.closed && request.resident_id) open[request.resident_id] = (open[request.resident_id] ?? 0) + 1;
  const marked = resident.residents.map((one) => {
    if (!loaded && !sameId(one.id, own)) return one;
    const unresolved_assist_requests = open[one.id] ?? 0;
    return (one.unresolved_assist_requests ?? 0) === unresolved_assist_requests
      ? one
      : { ...one, unresolved_assist_requests };
  });
  if (marked.some((one, index) => one !== resident.residents[index])) dispatch(residentActions.setResidents(marked));
}

/** Nobody needs to hear of a call for help that a colleague has taken, or that is over. */
function withdrawNotices() {
  const { profile, notices, onCall } = getState().user;
  if (onCall) return;
  for (const { requestId } of notices) {
    const request = known().find(({ request: { id } }) => sameId(id, requestId))?.request;
    if (request?.closed || (request && isAssigned(request) && !sameId(request.assignee.id, profile?.id)))
      dispatch(userActions.withdrawNotice(request.id));
  }
}

/** Loads the open requests for staff: in each community, whenever the app begins to hear its events, and after a sleep. */
export function followRequests() {
  followStore(
    ({ socket, user }) =>
      isUserAnAdmin(user.profile?.role) &&
      user.moduleConfig?.includes('AssistRequest') &&
      user.appVisibilityState === 'active' &&
      user.selectedCommunityId &&
      `${user.selectedCommunityId} ${socket.hearings}`,
    (wanted) => {
      if (wanted) void loadRequests();
    },
  );
  followStore(
    ({ assist }) => assist.register,
    () => mark(),
  );
  followStore(
    ({ resident }) => resident.residents,
    () => mark(),
  );
  // Notices wait for the end of a video call. Only then it is certain that a colleague keeps what they have taken.
  followStore(({ assist, user }) => !user.onCall && assist.register, withdrawNotices);
}
