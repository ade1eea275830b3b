/** Kinds of call, such as "FROM_STAFF", and roles whose calls connect without an answer. */
export interface CallLists {
  options: string[];
  autoConnect: string[];
}

const isCall = (entry: string) => /^(FROM|TO)_/.test(entry);

/** What is chosen for each role as one field: its calls and whether they connect by themselves go together. */
export function byRole({ options, autoConnect }: CallLists) {
  const fields: Record<string, string> = {};
  for (const entry of [...options, ...autoConnect].sort()) {
    const role = entry.replace(/^(FROM|TO)_/, '');
    fields[role] = fields[role] ? `${fields[role]},${entry}` : entry;
  }
  return fields;
}

export function listsOf(fields: Partial<Record<string, string>>): CallLists {
  const entries = Object.values(fields).flatMap((text) => text?.split(',') ?? []);
  return { options: entries.filter(isCall), autoConnect: entries.filter((entry) => !isCall(entry)) };
}
