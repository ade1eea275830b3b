export interface FailureData {
  error?: string;
  message?: string;
  [field: string]: unknown;
}

export type Success<Data> = { ok: true; status?: number; data: Data };

type FailureReason =
  /** Nothing was done: there was no connection, or the app itself held the request back. */
  | 'notSent'
  /** It may have been done all the same: look before you send it again. */
  | 'unanswered'
  | 'rejected'
  /** Done, but nobody can tell what came of it. */
  | 'unreadable';

export type Failure = { ok: false; reason: FailureReason; status?: number; data: FailureData; message?: string };

/** What every request resolves to; requests never throw. `data` has its type only after `ok` was checked. */
export type ServerResponse<Data = unknown> = Success<Data> | Failure;

/** Whether a request may have been carried out although it counts as failed. */
export const isUncertain = (answer: ServerResponse) =>
  !answer.ok && (answer.reason === 'unanswered' || answer.reason === 'unreadable');

/** Whether the same question may have an answer later: nobody gave one now, or the server is in trouble. */
export function mayComeYet(answer: ServerResponse) {
  if (answer.ok) return false;
  const { status, reason } = answer;
  if (status === undefined) return reason !== 'rejected';
  return status < 400 || status === 408 || status === 429 || status >= 500;
}

/** Whether what was taken away is gone: a colleague may have been faster, or an earlier try that nobody answered. */
export const isGone = ({ ok, status }: ServerResponse) => ok || status === 404;

/** The answer to a change, or a success where only the answer was lost and `isDone` finds the change made. */
export async function settled(answer: ServerResponse, isDone: () => Promise<boolean>): Promise<ServerResponse> {
  return isUncertain(answer) && (await isDone()) ? { ok: true, data: {} } : answer;
}

/** The answer with what `make` finds in its data or makes of it. Where that is nothing, a 404: the thing is gone. */
export function mapAnswer<Data, Made>(
  answer: ServerResponse<Data>,
  make: (data: Data) => Made | undefined,
): ServerResponse<Made> {
  if (!answer.ok) return answer;
  const data = make(answer.data);
  return data === undefined ? { ok: false, reason: 'rejected', status: 404, data: {} } : { ...answer, data };
}
