import { rememberAsker } from '@/core/community/asker';
import { type Id, sameId } from '@/core/records/common';

import { isUncertain, type ServerResponse } from './serverResponse';

type Row = { id: Id | number };
type Created = { id?: Id | number };

interface Creation<Made extends Row, Answer> {
  /** The same for all tries of one form: the next one looks first whether the last one has arrived. */
  key: string;
  create: () => Promise<ServerResponse<Answer>>;
  /** Reads the list in which the new entry will stand. */
  list: () => Promise<ServerResponse<readonly Made[]>>;
  /** The entries of that list before. Without them the list is read first. */
  known?: readonly Row[];
  /** Whether an entry of the list holds what is sent now. */
  isSent: (made: Made) => boolean;
  /**
   * When an earlier try had arrived, saves what was changed in the form since. Without it, a form that was changed adds another
   * entry.
   */
  change?: (made: Made) => Promise<ServerResponse>;
}

interface Try {
  known: readonly Row[];
  isSent: (made: never) => boolean;
}

/** The tries whose answers got lost. */
const lost = new Map<string, Try>();

/** The entry that is new in the list and holds what was sent. */
const madeBy = <Made extends Row>({ known, isSent }: Try, rows: readonly Made[]) =>
  rows.find((row) => !known.some(({ id }) => sameId(id, row.id)) && isSent(row as never));

/** Adds something once, however often its answer gets lost: the list tells whether it is there, and gives its record. */
export async function createOnce<Made extends Row, Answer extends Created = Created>(
  creation: Creation<Made, Answer>,
): Promise<ServerResponse<Answer | Made>> {
  const { key, create, list, isSent, change } = creation;
  const done = (made: Made) => {
    lost.delete(key);
    return { ok: true as const, data: made };
  };
  // The list of another community or user says nothing.
  const sameList = rememberAsker();
  const before = lost.get(key);
  let known = before?.known ?? creation.known;

  if (before) {
    const now = await list();
    if (!now.ok) return { ok: false, reason: 'unanswered', data: {} };
    const made = madeBy(before, now.data);
    if (made && change) {
      const answer = await change(made);
      return answer.ok ? done(made) : answer;
    }
    if (made && isSent(made)) return done(made);
    if (made) known = now.data;
  } else if (!known) {
    const now = await list();
    if (now.ok) known = now.data;
  }

  const answer = await create();
  if (!isUncertain(answer)) {
    if (answer.ok) lost.delete(key);
    return answer;
  }
  // If the list couldn't be read before, any entry that holds the same counts as the new one: adding it twice would be worse.
  const mine = { known: known ?? [], isSent };
  lost.set(key, mine);
  const now = sameList() ? await list() : undefined;
  const made = now?.ok ? madeBy(mine, now.data) : undefined;
  return made ? done(made) : answer;
}
