/*
 * Turns a server response into either a resident or a sentence that a screen can show.
 */
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { Resident } from '@/core/records/residents';

const NO_DETAILS = 'Could not find the resident details. Please try again later.';
const UNPROCESSED = 'Unable to process the request, please try again later';

/** The resident that a code leads to, or why it leads nowhere. */
export function residentOf(response: ServerResponse<Resident>): { resident: Resident } | { error: string } {
  // Success alone isn't enough: without a name there is nobody to show, so it counts as an error.
  if (response.ok) return response.data?.name ? { resident: response.data } : { error: NO_DETAILS };
  log.error('Error in residentConnectCode');
  return { error: refusalOf(response) };
}

/**
 * The server's own words win; a missing or empty error falls back to the general sentence.
 */
export const refusalOf = (response: ServerResponse<unknown>) =>
  (response.ok ? undefined : response.data.error) || UNPROCESSED;
