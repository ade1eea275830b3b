import { useCallback, useEffect, useRef, useState } from 'react';

import { chatApi, type MessageGroup } from '@/core/api/chatApi';
import { type Load, useAnswerOnce } from '@/core/http/useAnswer';
import { useHearing } from '@/core/http/useHearing';
import type { Id } from '@/core/records/common';
import { sentIn } from '@/core/records/leaveOut';
import { followStore } from '@/core/store/followStore';

import { afterEvent, type ChatEvent, nextPage, noHistory, PAGE } from './history.logic';

const FRAME = 16;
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
      if (!answer.ok || !open.current) return answer;
      const { messages: groups } = answer.data;
      tell({ type: 'page', groups, asked });
      if (page === undefined) setMore((known) => known ?? isFull(groups));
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
  const opened = useAnswerOnce(() => read(), roomId);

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

  /** Since a lost connection: the message that was the newest then, after which others may be missing. */
  const gap = useRef<{ after: Id | undefined }>(undefined);
  useEffect(
    () =>
      followStore(
        ({ socket }) => socket.connectionState,
        (state) => {
          if (state === 'disconnected')
            gap.current = { after: gap.current ? gap.current.after : newest.current.rows.at(-1)?.id };
        },
      ),
    [],
  );

  const [caughtUp, setCaughtUp] = useState<Id>();
  const [outdated, setOutdated] = useState(false);
  const refresh = useCallback(async () => {
    const missing = gap.current;
    const newestBefore = newest.current.rows.at(-1);
    const shown = Math.max(1, Math.min(LOOKED_AT, Math.ceil(newest.current.rows.length / PAGE)));
    let full = true;
    for (let page = 1, met = !missing; full && (!met || page <= shown); page += 1) {
      const groups = await ask(page);
      if (!open.current) return;
      setOutdated(!groups);
      if (!groups) return;
      full = isFull(groups);
      met ||= groups.some(({ items }) => items.some(({ id }) => Number(id) <= Number(missing?.after)));
    }
    if (gap.current === missing) gap.current = undefined;
    setMore((known) => (newestBefore ? (known ?? full) : full));
    const newestNow = newest.current.rows.at(-1);
    if (newestNow?.id !== newestBefore?.id) setCaughtUp(newestNow?.message.id);
  }, [ask]);
  useHearing(refresh, { urgent: true, missing: outdated });

  const load: Load = more === undefined ? opened : { ...older, reload: readOlder };
  /** After a failure only a press asks again. */
  const loadOlder = () => void (more && !older.failed && readOlder());
  return { rows: history.rows, load, loadOlder, tell, look: read, refresh, caughtUp, newest };
}
