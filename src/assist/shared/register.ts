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
import { pauseAfter } from '@/core/time/pauses';

import { tabsOf } from './lists.logic';
import { type ListQuery, readRequests } from './readRequests';

// The register of requests: the board, residents' lists and the red marks all show what stands here. Of two answers the one
// that was asked for later holds, whichever comes first. What others say of a request isn't taken at its word: it is read.

const PER_PAGE = 30;
/** Server and colleague tell of the same change, one after the other: the request is read once. */
const TOGETHER = 300;
/** Pages that were read while requests were closed may have missed one, as may a record that didn't come: all are read again. */
const READ_AGAIN = 2000;
/** Who closes a request tells of it only when the server has answered. */
const TOLD_WITHIN = 5000;
/** A phone may send only so many requests a minute: in a burst, what exceeds this many records is read with the list. */
const SINGLY = { records: 20, within: 10_000, else: 5000 };

type Test = (request: AssistRequest) => boolean;

/** Numbers what is asked for. */
let asked = 0;
const awaited = new Set<Id>();
let burst = { began: 0, records: 0 };
/** What has changed during a load: its pages may be older. */
let duringLoad: Test[] | undefined;
let pagesReadAt = -Infinity;
let failures = 0;
let again: { at: number; timer: ReturnType<typeof setTimeout> } | undefined;

const isStaff = () => isUserAnAdmin(getState().user.profile?.role);
const known = () => getState().assist.register.known;

/** Asked for more than once, it happens once, at the earliest of the times. */
function loadAgain(after: number) {
  const at = Date.now() + after;
  if (again && again.at <= at) return;
  clearTimeout(again?.timer);
  again = { at, timer: setTimeout(() => void loadRequests(), after) };
}

/** Puts in what came, unless newer is known. `loaded`: these are all that were open then. */
function take(came: readonly KnownRequest[], loaded?: number) {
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
  for (const [id, one] of loaded ? now : []) {
    if (one.request.closed || one.asked >= loaded!) continue;
    // Of several pages it may have moved to one that was read already: its own record tells, or the next load.
    if (came.length < PER_PAGE || one.asked < before.loaded) now.delete(id);
    else read(id);
  }

  const tabs: Record<AssistTab, AssistRequest[]> = { me: [], unassigned: [], assigned: [] };
  const userId = getState().user.profile?.id;
  for (const { request } of now.values()) for (const tab of tabsOf(request, userId)) tabs[tab].push(request);
  dispatch(assistActions.setRegister({ known: [...now.values()], loaded: loaded ?? before.loaded }));
  dispatch(assistActions.setTabRequests(tabs));
}

function read(id: Id) {
  if (awaited.has(id) || !isStaff()) return;
  if (Date.now() - burst.began > SINGLY.within) burst = { began: Date.now(), records: 0 };
  burst.records += 1;
  if (burst.records > SINGLY.records) {
    loadAgain(SINGLY.else);
    return;
  }
  awaited.add(id);
  const stillWanted = rememberAsker();
  setTimeout(async () => {
    awaited.delete(id);
    const at = (asked += 1);
    const answer = stillWanted() && (await assistRequestApi.getAssistRequest(id));
    if (!answer || !stillWanted()) return;
    if (!answer.ok) {
      log.error('Error retrieving Assist Request object, Dynamic Update Failed');
      loadAgain(READ_AGAIN);
      return;
    }
    take([{ request: answer.data, asked: at }]);
    if (answer.data.closed && (duringLoad || Date.now() - pagesReadAt < TOLD_WITHIN)) loadAgain(READ_AGAIN);
  }, TOGETHER);
}

/** Reads the open requests that something is about. */
function readThose(isConcerned: Test) {
  duringLoad?.push(isConcerned);
  for (const { request } of known()) if (!request.closed && isConcerned(request)) read(request.id);
}

/** Loads all open requests of the community. */
export const loadRequests = inTurn(async () => {
  clearTimeout(again?.timer);
  again = undefined;
  if (!isStaff()) return;
  const stillWanted = rememberAsker();
  const at = (asked += 1);
  duringLoad = [];
  const query = { assigned: 'all', closed: false, with_chat_rooms: true } as const;
  const { items, failed } = await readRequests(query, PER_PAGE, stillWanted);
  const changed = duringLoad;
  duringLoad = undefined;
  if (!stillWanted()) return;

  const came = items.map((request) => ({ request, asked: at }));
  take(came, failed ? undefined : at);
  changed.forEach(readThose);
  dispatch(statusActions.setRequestsStatus(failed ? 'error' : 'success'));
  pagesReadAt = items.length < PER_PAGE ? -Infinity : Date.now();
  failures = failed ? failures + 1 : 0;
  if (failed) loadAgain(pauseAfter(failures));
});

/** Loads the resolved requests of a resident or an apartment. */
export async function loadResolved(about: Pick<ListQuery, 'resident_id' | 'room_id'>): Promise<ServerResponse> {
  const stillWanted = rememberAsker();
  const at = (asked += 1);
  const query = { assigned: 'all', closed: true, with_chat_rooms: true, ...about } as const;
  const { items, failed } = await readRequests(query, 10, stillWanted);
  if (stillWanted()) take(items.map((request) => ({ request, asked: at })));
  return failed ? { ok: false, reason: 'unanswered', data: {} } : { ok: true, data: {} };
}

const change = ({ assist_request, id = assist_request?.id }: BusMap['ASSIST_REQUEST_ASSIGNED']) => id && read(id);
const chatChange = ({ chat_room_id: id }: { chat_room_id?: Id }) =>
  readThose(({ chat_room }) => sameId(chat_room?.id, id));

export const requestEvents: BusHandlers = {
  /** Stands there at once: a failed request must not hide a call for help. */
  NEW_ASSIST_REQUEST({ assist_request: raised }) {
    if (!raised?.id || !isStaff()) return;
    if (!known().some(({ request }) => sameId(request.id, raised.id)))
      take([{ request: complete(raised), asked: (asked += 1) }]);
    read(raised.id);
  },
  ASSIST_REQUEST_ASSIGNED: change,
  ASSIST_REQUEST_UNASSIGNED: change,
  ASSIST_REQUEST_STATUS_UPDATED: change,
  ASSIST_REQUEST_RESOLVED_V2: change,
  RECEIVE_NEW_CHAT_MESSAGE: ({ assist_request_id: id, message }) => (id ? read(id) : chatChange(message ?? {})),
  READ_CHAT_MESSAGE: chatChange,
  CALLBACK_REQUEST_RESOLVED: chatChange,
  // Requests name their resident and apartment.
  RESIDENT_APMT_CHANGE: () => void loadRequests(),
  RESIDENT_UPDATED: (now) =>
    readThose(({ resident_id: id }) => sameId(id, now?.resident_id) || sameId(id, now?.selected_aptmt_resident_id)),
  UPDATE_ROOM: (now) =>
    readThose(
      ({ resident_id: id, room_id, origin_room_id }) =>
        [room_id, origin_room_id].some((room) => sameId(room, now?.room_id)) ||
        [now?.resident_id, now?.resident_removed_id].some((resident) => sameId(resident, id)),
    ),
};

/** Once the open requests are known, each resident's are counted here, whatever their own record said. */
function mark() {
  const { assist, resident } = getState();
  if (!assist.register.loaded) return;
  const open: Record<Id, number> = {};
  for (const { request } of assist.register.known)
    if (!request.closed && request.resident_id) open[request.resident_id] = (open[request.resident_id] ?? 0) + 1;
  const marked = resident.residents.map((one) => {
    const unresolved_assist_requests = open[one.id] ?? 0;
    return (one.unresolved_assist_requests ?? 0) === unresolved_assist_requests
      ? one
      : { ...one, unresolved_assist_requests };
  });
  if (marked.some((one, index) => one !== resident.residents[index])) dispatch(residentActions.setResidents(marked));
}

/** Loads for the staff with the community, as soon as the app hears what happens there, and after a sleep. */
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
  followStore(({ assist }) => assist.register, mark);
  followStore(({ resident }) => resident.residents, mark);
}
