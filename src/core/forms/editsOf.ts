import { type Failure, isUncertain, type ServerResponse } from '@/core/http/serverResponse';

export const DELETED = 'It has been deleted meanwhile.';

/** A record that can't be read before a save: nothing was sent. */
const unread = ({ status }: ServerResponse): Failure =>
  status === 404
    ? { ok: false, reason: 'rejected', status, data: { error: DELETED } }
    : { ok: false, reason: 'notSent', data: {} };

/** Fields that belong together are one, which holds them all. */
const same = (one: unknown, other: unknown) => one === other || JSON.stringify(one) === JSON.stringify(other);

/**
 * What a screen changes of a record: all that differs from what the server is known to hold, also first values that were put
 * back. `read` gives the record as it is now, in the form's own fields; where it is only found in a list, a missing one
 * answers with 404. Others may change the record at any time: what wasn't changed here is never sent, or as it is now.
 */
export function editsOf<Values extends object>(
  opened: Partial<Values>,
  read: () => Promise<ServerResponse<Partial<Values>>>,
) {
  let held = opened;
  /** The record as it was read last, right before the last save. */
  let seen = opened;
  /** Changes whose answer got lost, and which the record doesn't show. They may still arrive, so they go out again. */
  let lost: Partial<Values> = {};
  const changesIn = (values: Values) => {
    const names = Object.keys({ ...held, ...values }) as (keyof Values)[];
    const changed = names.filter((name) => name in lost || !same(values[name], held[name]));
    return Object.fromEntries(changed.map((name) => [name, values[name]])) as Partial<Values>;
  };
  /** A field that has changed since the save has taken the lost change, whatever a colleague has made of it since. */
  const look = async () => {
    const now = await read();
    if (!now.ok) return now;
    const sent = lost;
    lost = {};
    for (const name of Object.keys(sent) as (keyof Values)[])
      if (same(now.data[name], seen[name])) lost[name] = sent[name];
      else held = { ...held, [name]: sent[name] };
    seen = now.data;
    return now;
  };
  const save = async (
    values: Values,
    request: (changes: Partial<Values>) => Promise<ServerResponse>,
  ): Promise<ServerResponse> => {
    const changes = changesIn(values);
    const answer = await request(changes);
    if (answer.ok) {
      held = { ...held, ...changes };
      lost = {};
    } else if (isUncertain(answer)) {
      lost = changes;
      const now = await look();
      // Without a field that tells, nobody knows about the rest of the request either.
      if (now.ok && Object.keys(changes).length && !Object.keys(lost).length) return { ok: true, data: {} };
    }
    return answer;
  };
  return {
    changesIn,
    isChanged: (values: Values) => Object.keys(changesIn(values)).length > 0,
    /** For a form that shows what others change meanwhile: the record as it is now, with what `values` has changed by then. */
    async catchUp(values: () => Values): Promise<ServerResponse<Partial<Values>>> {
      const now = await look();
      if (!now.ok) return unread(now);
      const data = { ...now.data, ...changesIn(values()) };
      held = now.data;
      return { ok: true, data };
    },
    /** Right after `catchUp`: the record isn't read once more. */
    save,
    /** Reads the record first. For a request that takes all fields, the changes lie over it as it is now. */
    async saveWhole(
      values: Values,
      request: (whole: Partial<Values>, changes: Partial<Values>) => Promise<ServerResponse>,
    ) {
      const now = await look();
      return now.ok ? save(values, (changes) => request({ ...now.data, ...changes }, changes)) : unread(now);
    },
  };
}

export type Edits<Values extends object> = ReturnType<typeof editsOf<Values>>;
