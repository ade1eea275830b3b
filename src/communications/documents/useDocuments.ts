import { useCallback, useEffect, useRef, useState } from 'react';

import { useHearing } from '@/core/http/useHearing';
import type { communicationDoc } from '@/core/records/community';

import type { ActiveKind, Tab } from './docs.logic';
import { readDocuments } from './readDocuments';

interface Documents {
  docs: communicationDoc[];
  active: readonly ActiveKind[];
  loading: boolean;
  /** Some or all are missing. */
  failed: boolean;
  /** The server has told of them, if only once. */
  known: boolean;
}

const nothing: Documents = { docs: [], active: [], loading: true, failed: false, known: false };

/** The documents of a tab, page after page, and which kinds of them the TVs take. */
export function useDocuments(tab: Tab) {
  const [state, setState] = useState({ ...nothing, tab });
  // One tab's documents never stand under another.
  if (state.tab !== tab) setState({ ...nothing, tab });
  const run = useRef(0);
  /** The tab whose documents have all come. They stay until the next load has brought all of its own. */
  const whole = useRef<Tab>(undefined);
  const load = useCallback(async () => {
    const mine = (run.current += 1);
    const isNewest = () => mine === run.current;
    if (tab === 'WEB_FAVOURITES') return;
    const isFirst = whole.current !== tab;
    let active: readonly ActiveKind[] = [];
    const {
      items: docs,
      failed = false,
      dropped,
    } = await readDocuments(tab, {
      onPage(answer, page) {
        active = answer.active_content_types?.filter(Array.isArray) ?? [];
        if (!isFirst || !isNewest()) return;
        setState((before) => ({
          ...before,
          docs: page === 1 ? answer.docs : [...before.docs, ...answer.docs],
          active,
          known: true,
        }));
      },
      stillWanted: isNewest,
    });
    if (dropped) return;
    if (!failed) whole.current = tab;
    setState((before) => ({ ...before, ...(!failed && { docs, active }), loading: false, failed }));
  }, [tab]);
  useEffect(() => {
    void load();
    return () => {
      run.current += 1;
    };
  }, [load]);

  const reload = useCallback(() => {
    setState((before) => ({ ...before, loading: true, failed: false }));
    return load();
  }, [load]);
  useHearing(load, { missing: state.failed });
  /** What comes late for one tab changes nothing in another. */
  const change = useCallback(
    (edit: (before: Documents) => Partial<Documents>) =>
      setState((before) => (before.tab === tab ? { ...before, ...edit(before) } : before)),
    [tab],
  );
  return { ...state, reload, change };
}
