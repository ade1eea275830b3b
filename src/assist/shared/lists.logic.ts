import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { AssistTab } from '@/core/store/assist';
import { contains } from '@/core/text/contains';
import { sortFunc } from '@/core/text/naturalOrder';

const NOBODY = '0';
export const isAssigned = ({ assignee }: AssistRequest) => !sameId(assignee.id, NOBODY);
export const isOfApartment = ({ assist_tile_tied_to }: AssistRequest) => assist_tile_tied_to === 'Apartment';
export const isOfTels = ({ assist_tile_type }: AssistRequest) => assist_tile_type === 'Tels';

/** The board's tabs that show a request. The outside ticketing service's own ones count as assigned: nobody here takes them. */
export function tabsOf(request: AssistRequest, userId: Id | undefined): AssistTab[] {
  if (request.closed) return [];
  if (isAssigned(request)) return sameId(request.assignee.id, userId) ? ['me', 'assigned'] : ['assigned'];
  return isOfTels(request) ? ['assigned'] : ['unassigned'];
}

/** The apartment that a request is about: of a resident where they live now, else where it was raised. */
export const apartmentOf = (request: AssistRequest) =>
  isOfApartment(request)
    ? { id: request.origin_room_id, number: request.origin_room_number ?? '' }
    : { id: request.room_id, number: request.room_number ?? '' };

/** One resident, one apartment or, without either, everybody. */
export type About = { resident_id?: Id; room_id?: Id };
export const isAbout = (request: AssistRequest, { resident_id, room_id }: About) =>
  (resident_id === undefined || sameId(request.resident_id, resident_id)) &&
  (room_id === undefined || sameId(apartmentOf(request).id, room_id));

/** The resident has moved away from the apartment that the request is about. */
export const hasNoResident = (request: AssistRequest) =>
  isOfApartment(request) && !sameId(request.room_id, request.origin_room_id);

const time = (date: string | undefined) => (date ? Date.parse(date) || 0 : 0);
type Order = (a: AssistRequest, b: AssistRequest) => number;
const byName = (nameOf: (request: AssistRequest) => string | undefined): Order => {
  return (a, b) => (nameOf(a) ?? '').localeCompare(nameOf(b) ?? '');
};
const orders: Record<string, Order> = {
  opened_date: (a, b) => time(a.created_at) - time(b.created_at),
  updated_date: (a, b) => time(b.updated_at) - time(a.updated_at),
  resident: byName(({ resident_name }) => resident_name),
  assigned: byName(({ assignee }) => assignee.name),
};
const byRoom: Order = (a, b) => sortFunc(a.room_number, b.room_number);

/** Every order that isn't known goes by the apartment. */
export const sorted = (requests: readonly AssistRequest[], key: string, fallback: Order = byRoom) =>
  [...requests].sort(Object.hasOwn(orders, key) ? orders[key] : fallback);

type Field = 'resident_name' | 'message' | 'assist_tile_name' | 'assist_tile_response_name' | 'room_number';
/** Whether one of the fields contains the text. */
export const matches = (request: AssistRequest, search: string, fields: readonly Field[]) =>
  fields.some((field) => contains(request[field], search));

/** Picked tiles and subcategories add up; without any, everything passes. */
export const passesTiles = (request: AssistRequest, tiles: readonly ListItem[], responses: readonly ListItem[]) =>
  (!tiles.length && !responses.length) ||
  tiles.some(({ id }) => sameId(String(id), request.assist_tile_id)) ||
  responses.some(({ id }) => sameId(String(id), request.assist_tile_response_id));

interface SortOption {
  id: string;
  name: string;
  /** The lists that offer it, or those that don't. */
  includes?: string[];
  excludes?: string[];
}
export const sortOptions = (config: unknown, list: string) =>
  ((config ?? []) as SortOption[]).filter(({ includes, excludes }) =>
    includes ? [includes].flat().includes(list) : ![excludes].flat().includes(list),
  );
