import type { requestOf } from './draft.logic';

export type Request = ReturnType<typeof requestOf>;
export type Parts = Record<string, unknown>;

/** Lists whose entries are parts of their own. */
const lists = [
  'notify_type',
  'reportee_emails',
  'reportee_types',
  'final_reportee_emails',
  'final_reportee_types',
] as const;

/** What two people can change apart from each other: an action goes with its value, and "Send to" with the recipients. */
export function partsOf(request: Request): Parts {
  const { action_command, command_type, command_value, action_trigger, ...others } = request;
  const { send_to, subscriber_ids_2, repeat_new, end_date, ...fields } = others;
  const parts: Parts = {
    ...fields,
    action: { action_command, command_type, command_value, action_trigger },
    audience: { send_to, subscriber_ids_2 },
    repetition: { repeat_new, end_date },
  };
  for (const list of lists) {
    delete parts[list];
    for (const entry of request[list].split(',').filter(Boolean)) parts[`${list} ${entry}`] = true;
  }
  return parts;
}

export function requestIn({ action, audience, repetition, ...parts }: Parts): Parts {
  const request: Parts = Object.assign({}, action, audience, repetition);
  for (const list of lists) request[list] = '';
  for (const [part, value] of Object.entries(parts)) {
    const [field = '', entry] = part.split(' ');
    if (entry === undefined) request[field] = value;
    else if (value) request[field] = request[field] ? `${String(request[field])},${entry}` : entry;
  }
  return request;
}
