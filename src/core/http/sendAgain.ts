import { rememberUser } from '@/core/community/asker';

import { isUncertain, type ServerResponse } from './serverResponse';

/** What a change is about: the kind of thing, and the ids that tell which one. */
export type Subject = readonly [kind: string, ...ids: unknown[]];

/** So long after the first sending a change may go out again: later it would undo what a colleague has set since. */
const LONGEST = 5_000;
/** For what nobody else changes. Not for ever: the phone may have slept meanwhile. */
const LONGEST_ALONE = 60_000;
/** The newest change under way of each subject: only that one may be sent again. */
const newest = new Map<string, symbol>();

/** Refusals of the second try that don't mean that the first one failed: that one may itself have ended the user's right. */
const saysNothing = ({ status = 0 }: ServerResponse) => [0, 401, 403, 429].includes(status) || status >= 500;

interface Change<Data> {
  about: Subject;
  send: () => Promise<ServerResponse<Data>>;
  /** For a removal: the status that says that the thing is gone already. */
  gone?: number;
  /** Nobody else can set this value or bring back what was removed. */
  alone?: boolean;
  signal?: AbortSignal;
}

/**
 * Sends a change that may arrive twice without harm: once more when only its answer may have been lost. A refusal of the
 * second keeps its status and its words, but the first may have been made all the same.
 */
export async function sendAgain<Data>({
  about,
  send,
  gone,
  alone,
  signal,
}: Change<Data>): Promise<ServerResponse<Data>> {
  const subject = about.join(' ');
  const change = Symbol(subject);
  newest.set(subject, change);
  const begun = Date.now();
  const sameUser = rememberUser();
  const inTime = () => Date.now() - begun < (alone ? LONGEST_ALONE : LONGEST);
  const mayGoAgain = () => newest.get(subject) === change && inTime() && sameUser() && !signal?.aborted;
  try {
    const first = await send();
    if (!isUncertain(first) || !mayGoAgain()) return first;
    const second = await send();
    if (gone && second.status === gone) return { ok: true, data: {} as Data };
    if (second.ok) return second;
    return saysNothing(second) ? first : { ...second, reason: 'unanswered' };
  } finally {
    if (newest.get(subject) === change) newest.delete(subject);
  }
}
