import { useCallback, useEffect, useRef, useState } from 'react';

import { chatApi, type MessageGroup } from '@/core/api/chatApi';
import { type Load, useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { sentIn } from '@/core/records/leaveOut';
import { useAppSelector } from '@/core/store/appStore';
import { followStore } from '@/core/store/followStore';
import { wait } from '@/core/time/wait';

import { afterEvent, type ChatEvent, nextPage, noHistory, PAGE } from './history.logic';

const FRAME = 16;
const RETRY = 5000;
/** How far back a reconnected chat looks for changes of what it shows. */
const LOOKED_AT = 10;

const isFull = (groups: readonly MessageGroup[]) => sentIn(groups) >= PAGE;

/** The messages of a chat room, as far back as they were asked for, and as events change them. */
export function useHistory(roomId: Id) {
  const [history, setHistory] = useState(noHistory);
  /** Whether there are older ones: unknown until the newest page is there. */
  const [more, setMore] = useState<boolean>();
  const [older, setOlder] = useState({ loading: false, failed: false });
  /** For those who can't wait for the next drawing: events and answers come between two. */
  const newest = useRef(history);
  const open = useRef(true);
  const busy = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  const drawing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tell = useCallback((event: ChatEvent) => {
    newest.current = afterEvent(newest.current, event);
    const draw = () => {
      drawing.current = undefined;
      setHistory(newest.current);
    };
    // Events may come by the hundred.
    if (event.type === 'page') draw();
    else drawing.current ??= setTimeout(draw, FRAME);
  }, []);

  const read = useCallback(
    async (page?: number) => {
      const asked = newest.current.events;
      const answer = await chatApi.getMessages(roomId, page);
      if (answer.ok && open.current) tell({ type: 'page', groups: answer.data.messages, asked });
      return answer;
    },
    [roomId, tell],
  );
  const ask = useCallback(
    async (page: number) => {
      const answer = await read(page);
      return answer.ok ? answer.data.messages : undefined;
    },
    [read],
  );
  const opened = useAnswer(async () => {
    const answer = await read();
    if (answer.ok) setMore(isFull(answer.data.messages));
    return answer;
  }, roomId);

  const readOlder = async () => {
    if (busy.current) return;
    busy.current = true;
    setOlder({ loading: true, failed: false });
    const [oldest] = newest.current.rows;
    let groups;
    let page = nextPage(newest.current);
    do {
      groups = await ask(page);
      page += 1;
    } while (groups && isFull(groups) && newest.current.rows[0]?.id === oldest?.id);
    busy.current = false;
    setOlder({ loading: false, failed: !groups });
    if (groups) setMore(isFull(groups));
  };

  /** The newest message when the connection came back: what is missing begins after it. */
  const lastBeforeGap = useRef<Id>(undefined);
  useEffect(
    () =>
      followStore(
        ({ socket }) => socket.connectionState,
        (state) => {
          if (state === 'reconnected') lastBeforeGap.current ??= newest.current.rows.at(-1)?.id;
        },
      ),
    [],
  );

  const [caughtUp, setCaughtUp] = useState<Id>();
  const refresh = useCallback(async () => {
    const last = lastBeforeGap.current;
    const newestBefore = newest.current.rows.at(-1);
    const shown = Math.min(LOOKED_AT, Math.ceil(newest.current.rows.length / PAGE));
    let full = true;
    for (let page = 1, met = last === undefined; full && (!met || page <= shown); page += 1) {
      const groups = await ask(page);
      if (!open.current) return;
      if (!groups) {
        await wait(RETRY);
        if (!open.current) return;
        page -= 1;
        continue;
      }
      full = isFull(groups);
      met ||= groups.some(({ items }) => items.some(({ id }) => Number(id) <= Number(last)));
    }
    if (lastBeforeGap.current === last) lastBeforeGap.current = undefined;
    setMore((known) => (newestBefore ? (known ?? full) : full));
    const newestNow = newest.current.rows.at(-1);
    if (newestNow?.id !== newestBefore?.id) setCaughtUp(newestNow?.message.id);
  }, [ask]);
  const missedEvents = useAppSelector(({ user }) => user.syncApp > 0);
  useEffect(() => {
    if (missedEvents) void refresh();
  }, [missedEvents, refresh]);

  const load: Load = more === undefined ? opened : { ...older, reload: readOlder };
  /** After a failure only a press asks again. */
  const loadOlder = () => void (more && !older.failed && readOlder());
  return { rows: history.rows, load, loadOlder, tell, look: read, refresh, caughtUp, newest };
}
