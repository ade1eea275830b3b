import { optionalBehavior } from '@/core/config/options';

import type { requestOf } from './draft.logic';

export type Request = ReturnType<typeof requestOf>;
export type Parts = Record<string, unknown>;

/** What two people can change apart from each other. What the form checks together is one part, and each behavior is one. */
export function partsOf(request: Request): Parts {
  const { action_command, command_type, command_value, action_trigger, notify_type, ...others } = request;
  const { send_to, subscriber_ids_2, start_date, end_date, repeat_new, ...rest } = others;
  const { reportee_emails, reportee_types, final_reportee_emails, final_reportee_types, ...fields } = rest;
  return {
    ...fields,
    action: { action_command, command_type, command_value, action_trigger },
    audience: { send_to, subscriber_ids_2 },
    times: { start_date, end_date, repeat_new },
    interimReport: { reportee_emails, reportee_types },
    finalReport: { final_reportee_emails, final_reportee_types },
    ...Object.fromEntries(optionalBehavior.map(({ id }) => [id, notify_type.includes(id)])),
  };
}

/** The parts as a request, whose fields stand as in the one `written` here. */
export function requestIn(parts: Parts, written: Request): Parts {
  const { action, audience, times, interimReport, finalReport } = parts;
  const notify_type = optionalBehavior.flatMap(({ id }) => (parts[id] ? id : [])).join();
  const fields: Parts = Object.assign({ ...parts, notify_type }, action, audience, times, interimReport, finalReport);
  return Object.fromEntries(Object.keys(written).map((field) => [field, fields[field]]));
}
