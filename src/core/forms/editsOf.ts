import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';

/**
 * What a screen changes of a record: all that differs from what the server is known to hold. Nobody knows that of fields
 * whose answer got lost: they go out again, also when their first values were put back.
 */
export function editsOf<Values extends object>(opened: Partial<Values>) {
  let held = opened;
  let lost: Partial<Values> = {};
  const changesIn = (values: Values) => {
    const names = Object.keys({ ...held, ...values }) as (keyof Values)[];
    const changed = names.filter((name) => name in lost || values[name] !== held[name]);
    return Object.fromEntries(changed.map((name) => [name, values[name]])) as Partial<Values>;
  };
  return {
    changesIn,
    isChanged: (values: Values) => Object.keys(changesIn(values)).length > 0,
    /** Where all of a record must go, `send` lays the changes over what is there now: others may have changed the rest. */
    async save<Data>(values: Values, send: (changes: Partial<Values>) => Promise<ServerResponse<Data>>) {
      const changes = changesIn(values);
      const answer = await send(changes);
      if (answer.ok || isUncertain(answer)) {
        held = { ...held, ...changes };
        lost = answer.ok ? {} : changes;
      }
      return answer;
    },
  };
}

export type Edits<Values extends object> = ReturnType<typeof editsOf<Values>>;
