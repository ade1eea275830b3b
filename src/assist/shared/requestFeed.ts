import { assistRequestApi, complete } from '@/core/api/assistRequestApi';
import { rememberAsker } from '@/core/community/asker';
import { tellError } from '@/core/dialogs/tell';
import { inTurn } from '@/core/http/inTurn';
import { log } from '@/core/logging/log';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';

import { type Lists, placed } from './lists.logic';
import { type ListQuery, readRequests } from './readRequests';

/** Pages that were read while requests moved may have missed one, as may a record that didn't come: all are read again. */
const READ_AGAIN = 2000;
/** A phone may send only so many requests a minute: in a burst, what exceeds this many records is read with all lists. */
const SINGLY = { records: 20, within: 10_000, else: 5000 };
/** Seconds until a load that failed is tried again, each time it does. */
const RETRIES = [5, 15, 30, 60];

export const LOAD_FAILURE = 'Error loading assist requests.';

interface FeedState {
  loading: boolean;
  failed: boolean;
}

type Query = Omit<ListQuery, 'with_chat_rooms'>;

interface Options<Name extends string> {
  perPage: number;
  queries: () => Record<Name, Query>;
  /** The lists in which a request stands. */
  placesOf: (request: AssistRequest) => readonly Name[];
  read: () => Lists<Name>;
  write: (lists: Lists<Name>) => void;
}

/**
 * Keeps lists of requests as the server has them. All changes pass through here: each has its request read, and what changes
 * during a load holds over its pages.
 */
export function requestFeed<Name extends string>({ perPage, queries, placesOf, read, write }: Options<Name>) {
  let openings = 0;
  let tell: (state: FeedState) => void = () => {};
  let again: { at: number; timer: ReturnType<typeof setTimeout> } | undefined;
  let failures = 0;
  let burst = { began: 0, records: 0 };
  /** Null: the record is to be read. */
  let duringLoad: Map<Id, AssistRequest | null> | undefined;
  /** Whether more has changed since the record was asked for. */
  const awaited = new Map<Id, boolean>();

  const remember = () => {
    const opening = openings;
    const sameCommunity = rememberAsker();
    return () => opening === openings && sameCommunity();
  };

  const dontLoadAgain = () => {
    clearTimeout(again?.timer);
    again = undefined;
  };
  /** Asked for more than once, it happens once, at the earliest of the times. */
  const loadAgain = (after: number) => {
    const at = Date.now() + after;
    if (again && again.at <= at) return;
    dontLoadAgain();
    again = { at, timer: setTimeout(() => void load(), after) };
  };

  const put = (request: AssistRequest) => {
    duringLoad?.set(request.id, request);
    write(placed(read(), request, placesOf(request)));
  };

  async function readRecord(id: Id) {
    if (awaited.has(id)) {
      awaited.set(id, true);
      return;
    }
    if (Date.now() - burst.began > SINGLY.within) burst = { began: Date.now(), records: 0 };
    burst.records += 1;
    if (burst.records > SINGLY.records) {
      loadAgain(SINGLY.else);
      return;
    }
    const stillWanted = remember();
    let answer;
    do {
      awaited.set(id, false);
      answer = await assistRequestApi.getAssistRequest(id);
    } while (awaited.get(id) && stillWanted());
    awaited.delete(id);
    if (!stillWanted()) return;
    if (answer.ok) put(answer.data);
    else {
      log.error('Error retrieving Assist Request object, Dynamic Update Failed');
      loadAgain(READ_AGAIN);
    }
  }

  /**
   * What is said of a request isn't taken at its word: it is read. A new one stands there at once, because a failed request
   * must not hide a call for help.
   */
  function change(id: Id, raised?: AssistRequest) {
    const isThere = (Object.values(read()) as AssistRequest[][]).flat().some((request) => sameId(request.id, id));
    if (raised && !isThere) put(complete(raised));
    void readRecord(id);
  }

  const load = inTurn(async () => {
    const stillWanted = remember();
    dontLoadAgain();
    duringLoad = new Map();
    const names = Object.entries(queries()) as [Name, Query][];
    const answers = await Promise.all(
      names.map(([, query]) => readRequests({ ...query, with_chat_rooms: true }, perPage, stillWanted)),
    );
    const changed = duringLoad;
    duringLoad = undefined;
    if (!stillWanted()) return;

    const failed = answers.some((answer) => answer.failed);
    if (failed && !failures) tellError(LOAD_FAILURE);
    const before = read();
    let lists = Object.fromEntries(
      names.map(([name], index) => [name, answers[index]!.failed ? before[name] : answers[index]!.items]),
    ) as Lists<Name>;
    // Where a list broke off, what came goes into what stood there.
    const came = failed ? answers.flatMap(({ items }) => items) : [];
    for (const request of [...came, ...changed.values()])
      if (request) lists = placed(lists, request, placesOf(request));
    write(lists);
    tell({ loading: false, failed: failed && Object.values(lists).every((list) => !(list as unknown[]).length) });

    for (const [id, request] of changed) if (!request) void readRecord(id);
    if (failed) loadAgain(RETRIES[Math.min(failures, RETRIES.length - 1)]! * 1000);
    else if (changed.size && answers.some(({ items }) => items.length >= perPage)) loadAgain(READ_AGAIN);
    failures = failed ? failures + 1 : 0;
  });

  /** What the chat of a request says of its counters. */
  function count(chatRoomId: Id | undefined, counters: (now: NonNullable<AssistRequest['chat_room']>) => object) {
    const lists = read();
    const found = (Object.values(lists) as AssistRequest[][])
      .flat()
      .find(({ chat_room }) => sameId(chat_room?.id, chatRoomId));
    if (!found?.chat_room) return;
    if (awaited.has(found.id)) awaited.set(found.id, true);
    duringLoad?.set(found.id, null);
    const changed = { ...found, chat_room: { ...found.chat_room, ...counters(found.chat_room) } };
    write(
      Object.fromEntries(
        (Object.entries(lists) as [Name, AssistRequest[]][]).map(([name, list]) => [
          name,
          list.some(({ id }) => sameId(id, found.id))
            ? list.map((request) => (sameId(request.id, found.id) ? changed : request))
            : list,
        ]),
      ) as Lists<Name>,
    );
  }

  return {
    change,
    count,
    load,
    /** Loads, and tells how far that has come, until the returned function is called. */
    open(listener: (state: FeedState) => void) {
      tell = listener;
      void load();
      return () => {
        openings += 1;
        tell = () => {};
        dontLoadAgain();
        awaited.clear();
      };
    },
  };
}
export type RequestFeed = ReturnType<typeof requestFeed>;
