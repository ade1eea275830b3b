import { leaveOut } from '@/core/records/leaveOut';

type Entries = Record<string, unknown>;

const isGap = (key: string, value: unknown) => value === null && /^\d/.test(key);
/** Of a person, a group, an apartment: lists are sorted and searched by them. */
const isName = (key: string) => key === 'number' || /(^|_)name$/.test(key);
/** The other texts that some servers send as numbers. `channel_number` isn't one: TVs want it as a number. */
const isText = (key: string) =>
  isName(key) ||
  /^((origin_)?room|phone|mobile|emergency_contact)_number$|^(resident|room|switch)_id$|_version$/.test(key) ||
  /^(notify_type|dnd_calls_from|allow_auto_connect|assist_reportee_types|(reminder|video_call|notification)_preferences)$/.test(
    key,
  );

/**
 * Servers write null where something is gone: in a list, or under an id or a day. Screens would have to expect it everywhere,
 * so it is taken out here, in place. A null name becomes an empty one, and a number in place of a text becomes a text. Other
 * fields keep their nulls, and so do lists within lists, where the position means something.
 */
export function closeGaps(data: unknown): unknown {
  if (data === null || typeof data !== 'object') return data;
  if (Array.isArray(data)) {
    for (const item of data) closeGaps(item);
    return leaveOut(data, (item) => item === null);
  }
  const entries = data as Entries;
  for (const key in entries) {
    const value = entries[key];
    if (isGap(key, value)) delete entries[key];
    else if (value === null && isName(key)) entries[key] = '';
    else if (typeof value === 'number' && isText(key)) entries[key] = String(value);
    else if (typeof value === 'object') entries[key] = closeGaps(value);
  }
  return entries;
}
