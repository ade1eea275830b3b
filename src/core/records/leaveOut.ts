/** The original lengths of lists from which entries were left out. */
const sent = new WeakMap<readonly unknown[], number>();
/** How many entries the server sent, with those that were left out since: by this number a page is full or the last. */
export const sentIn = (list: readonly unknown[]) => sent.get(list) ?? list.length;

export function leaveOut<Item>(list: Item[], isOdd: (item: Item) => boolean) {
  if (!list.some(isOdd)) return list;
  const rest = list.filter((item) => !isOdd(item));
  sent.set(rest, sentIn(list));
  return rest;
}
