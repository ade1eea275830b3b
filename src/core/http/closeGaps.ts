type Entries = Record<string, unknown>;

const isGap = (key: string, value: unknown) => value === null && /^\d/.test(key);
/** Of a person, a group, an apartment: lists are sorted and searched by them. */
const isName = (key: string) => key === 'number' || /(^|_)name$/.test(key);

/**
 * Servers write null where something is gone: in a list, or under an id or a day. Screens would have to expect it everywhere,
 * so it is taken out here, in place. A missing name becomes an empty one. What other fields hold stays, and so does a list in
 * a list, whose places have meanings.
 */
export function closeGaps(data: unknown): unknown {
  if (data === null || typeof data !== 'object') return data;
  if (Array.isArray(data)) {
    for (const item of data) closeGaps(item);
    return data.includes(null) ? data.filter((item) => item !== null) : data;
  }
  const entries = data as Entries;
  for (const key in entries) {
    const value = entries[key];
    if (isGap(key, value)) delete entries[key];
    else if (value === null && isName(key)) entries[key] = '';
    else if (typeof value === 'object') entries[key] = closeGaps(value);
  }
  return entries;
}
