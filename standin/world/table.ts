export interface Row {
  id: string;
}

/** Records of one kind by id, in the order they were added. Ids are texts of growing numbers. */
export class Table<T extends Row> {
  private readonly rows = new Map<string, T>();
  private last: number;

  constructor(firstId = 1) {
    this.last = firstId - 1;
  }

  /** Never one that was given before, whatever has been removed since. */
  nextId() {
    return String(this.last + 1);
  }

  add(fields: Omit<T, 'id'> & { id?: string }): T {
    const id = fields.id ?? this.nextId();
    this.last = Math.max(this.last + 1, Number(id) || 0);
    const row = { ...fields, id } as T;
    this.rows.set(id, row);
    return row;
  }

  get(id: string | undefined): T | undefined {
    return id === undefined ? undefined : this.rows.get(id);
  }

  all(): T[] {
    return [...this.rows.values()];
  }

  where(match: Partial<T>): T[] {
    const keys = Object.keys(match) as (keyof T)[];
    const found: T[] = [];
    for (const row of this.rows.values()) if (keys.every((key) => row[key] === match[key])) found.push(row);
    return found;
  }

  /** All records by one of their texts, for lists that would otherwise search the table once per row. */
  groupedBy(key: keyof T): (value: string) => T[] {
    const groups = new Map<unknown, T[]>();
    for (const row of this.rows.values()) {
      const group = groups.get(row[key]);
      if (group) group.push(row);
      else groups.set(row[key], [row]);
    }
    return (value) => groups.get(value) ?? [];
  }

  find(match: Partial<T>): T | undefined {
    return this.where(match)[0];
  }

  remove(id: string): void {
    this.rows.delete(id);
  }
}
