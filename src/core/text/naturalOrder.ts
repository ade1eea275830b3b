type Label = string | number | null | undefined;

const runs = (label: Label) =>
  String(label ?? '')
    .toLowerCase()
    .match(/\.\d+|\d+(?:\.\d+)?|[^\d.]+|\.\D+|\.$/g) ?? [];

// A plain loop: long lists are sorted while somebody waits for them.
function compareRuns(own: readonly string[], others: readonly string[]) {
  for (let index = 0; index < own.length; index += 1) {
    const run = own[index]!;
    const other = others[index];
    if (other === undefined) return 1;
    if (run === other) continue;
    const difference = Number(run) - Number(other);
    if (!Number.isNaN(difference)) return difference;
    return run > other ? 1 : -1;
  }
  return others.length > own.length ? -1 : 0;
}

/** Sorts labels as people do: 1A, 2, 10. Case doesn't count, and numbers of the same value ("A1", "A01") end the comparison. */
export const sortFunc = (a: Label, b: Label) => compareRuns(runs(a), runs(b));

/** The same for a long list, whose labels are taken apart only once. */
export const sortedBy = <Row>(rows: readonly Row[], labelOf: (row: Row) => Label) =>
  rows
    .map((row) => ({ row, label: runs(labelOf(row)) }))
    .sort((a, b) => compareRuns(a.label, b.label))
    .map(({ row }) => row);

/** Orders names as readers look for them: Ángel stands before Walter. */
export const compareNames = new Intl.Collator('en', { numeric: true }).compare;

export const sortedByName = <Row extends { name?: string }>(rows: readonly Row[]) =>
  [...rows].sort((a, b) => compareNames(a.name ?? '', b.name ?? ''));
