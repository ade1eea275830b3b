/** A deep copy; what has no JSON form is left out. */
const newObject = <T>(value: T): T => JSON.parse(JSON.stringify(value));

/** The chosen entries of all filters in one list. */
export const createSelectedFilterArr = <T>(
  lists: Record<string, readonly T[] | null | undefined>,
  skip: readonly string[] = [],
) => Object.entries(lists).flatMap(([key, list]) => (skip.includes(key) ? [] : (list ?? [])));

/** The call options that a community has switched on. */
export const getFacVCPrefs = <T>(options: Record<string, T> | null | undefined, flags: object | null | undefined) =>
  Object.entries(options ?? {})
    .filter(([key]) => (flags as Record<string, unknown> | null | undefined)?.[key])
    .map(([, option]) => option);

/** Without the item if it was chosen, else with it at the end. */
export const toggled = <T>(chosen: readonly T[], item: T) =>
  chosen.includes(item) ? chosen.filter((other) => other !== item) : [...chosen, item];

/** A list for `editsOf`: each entry is a field of its own, so that what others add and take away meanwhile stays. */
export type Ticks = { [entry: string]: boolean | undefined };
export const ticked = (list: readonly string[]): Ticks => Object.fromEntries(list.map((entry) => [entry, true]));
export const tickedIn = (ticks: Ticks) => Object.keys(ticks).filter((entry) => ticks[entry]);

/** Swaps an item with its neighbour; the list itself comes back when there is none. */
export function changeOrderOfItem<T>(list: T[], index: number, direction: 'up' | 'down'): T[] {
  const other = direction === 'up' ? index - 1 : index + 1;
  if (!(index in list) || !(other in list)) return list;
  const copy = newObject(list);
  [copy[index], copy[other]] = [copy[other]!, copy[index]!];
  return copy;
}

/** For requests that take only so many at once. */
export const inBatches = <T>(list: readonly T[], size: number) =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, index) => list.slice(index * size, (index + 1) * size));
