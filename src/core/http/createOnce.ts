import { rememberAsker } from '@/core/community/asker';
import { type Id, sameId } from '@/core/records/common';

import { isUncertain, type ServerResponse } from './serverResponse';

type Row = { id: Id | number };
type Created = { id?: Id | number };

interface Creation<Made extends Row, Answer> {
  /** The form's own: its next try looks first whether the last one arrived. */
  key: string;
  create: () => Promise<ServerResponse<Answer>>;
  /** Where it stands then. */
  list: () => Promise<ServerResponse<readonly Made[]>>;
  /** All that stood there before. Without them they are asked for first. */
  known?: readonly Row[];
  /** Whether one of the list holds what is sent now. */
  isSent: (made: Made) => boolean;
  /** Saves what may have been written after a try that had arrived. Without it, what differs is one more. */
  change?: (made: Made) => Promise<ServerResponse>;
}

interface Try {
  known: readonly Row[];
  isSent: (made: never) => boolean;
}

/** The tries whose answers got lost. */
const lost = new Map<string, Try>();

/** The one that is new in the list and holds what was sent. */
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
  // If the list couldn't be read before, an entry that holds the same counts as the new one: a second one would be worse.
  const mine = { known: known ?? [], isSent };
  lost.set(key, mine);
  const now = sameList() ? await list() : undefined;
  const made = now?.ok ? madeBy(mine, now.data) : undefined;
  return made ? done(made) : answer;
}
