import { ticked, tickedIn, type Ticks } from '@/core/forms/lists';

/** Kinds of call, such as "FROM_STAFF", and roles whose calls connect without an answer. */
export interface CallLists {
  options: string[];
  autoConnect: string[];
}

/** Both lists for `editsOf`. */
export const callTicks = ({ options, autoConnect }: CallLists) => ticked([...options, ...autoConnect]);

/** Whose calls are forbidden, perhaps just now by a colleague, must not connect by themselves. */
export function listsOf(ticks: Ticks): CallLists {
  const entries = tickedIn(ticks);
  return {
    options: entries.filter((entry) => /^(FROM|TO)_/.test(entry)),
    autoConnect: entries.filter((entry) => entries.includes(`FROM_${entry}`)),
  };
}
