/** Of lists that lack some of their entries: how many came. */
const sent = new WeakMap<readonly unknown[], number>();
/** How many entries a server sent, also those that were left out since: by them it counts its pages. */
export const sentIn = (list: readonly unknown[]) => sent.get(list) ?? list.length;

export function leaveOut<Item>(list: Item[], isOdd: (item: Item) => boolean) {
  if (!list.some(isOdd)) return list;
  const rest = list.filter((item) => !isOdd(item));
  sent.set(rest, sentIn(list));
  return rest;
}
