import type { AssistRequest } from '@/core/records/assist';
import { DateLib } from '@/core/time/dates';

import { apartmentOf, isOfApartment, isOfTels } from './lists.logic';

export type CardCtx = 'residentAssistRequests' | 'resolvedAssistRequests' | 'assistRequests';

const at = (date: string | undefined) => (date ? ` ${DateLib(date).format('MMM DD, hh:mmA')}` : '');
/** A request that went with its tile was resolved by nobody. */
const by = (name: string | undefined) => (name ? ` by ${name}` : '');

/** The lines under what was asked for. */
export function factsOf(request: AssistRequest, ctx: CardCtx) {
  const { closed, resident_name: name = '' } = request;
  const facts = [`Opened:${at(request.created_at)}`];
  if (isOfApartment(request)) facts.push(`Apartment occupied by ${name} when the Request was made.`);
  facts.push(
    closed
      ? `Status: Resolved${at(request.updated_at)}${by(request.closed_by_name)}`
      : `Status: ${request.status ?? ''}`,
  );
  if (!isOfTels(request) && ctx !== 'resolvedAssistRequests')
    facts.push(`${closed ? 'Resolved' : 'Updated'}:${at(request.updated_at)}`);
  if (!closed) facts.push(`Assigned to: ${request.assigned_to_name ?? ''}`);
  return facts;
}

/** All cards have the same buttons, so each names its request. Who is known already is left out. */
export function buttonLabel(request: AssistRequest, isKnown: boolean, ...words: (string | number | undefined)[]) {
  const who = isOfApartment(request) ? apartmentOf(request).number : request.resident_name;
  return [...words, isKnown ? '' : who, request.assist_tile_name].filter(Boolean).join(', ');
}

/** The words of a card: while the request is open the resident's own, if there are any, else what it is about. */
export const wordsOf = ({ closed, message, assist_tile_response_name: about }: AssistRequest) =>
  (!closed && message) || about;
