const runs = (text: string | null | undefined) =>
  (text ?? '').toLowerCase().match(/\.\d+|\d+(?:\.\d+)?|[^\d.]+|\.\D+|\.$/g) ?? [];

/** Sorts labels as people do: 1A, 2, 10. Case doesn't count, and numbers of the same value ("A1", "A01") end the comparison. */
export function sortFunc(a: string | null | undefined, b: string | null | undefined) {
  const others = runs(b);
  const own = runs(a);
  for (const [index, run] of own.entries()) {
    const other = others[index];
    if (other === undefined) return 1;
    if (run === other) continue;
    const difference = Number(run) - Number(other);
    if (!Number.isNaN(difference)) return difference;
    return run > other ? 1 : -1;
  }
  return others.length > own.length ? -1 : 0;
}
