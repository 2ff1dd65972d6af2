export type RecordId = number | string;

/** Records of one kind by id. They are replaced, never changed in place, so that all is saved. */
export class Collection<T extends object> {
  private records = new Map<string, Readonly<T>>();

  constructor(private readonly onChange: () => void) {}

  get(id: RecordId | null | undefined) {
    return this.records.get(String(id));
  }

  all() {
    return [...this.records.values()];
  }

  entries() {
    return [...this.records];
  }

  find(fits: (record: Readonly<T>) => boolean) {
    for (const record of this.records.values()) if (fits(record)) return record;
  }

  put(id: RecordId, record: T): Readonly<T> {
    this.records.set(String(id), record);
    this.onChange();
    return record;
  }

  /** Writes the given fields over the stored ones. */
  change(id: RecordId, fields: Partial<T>): Readonly<T> {
    const record = this.get(id);
    if (!record) throw new Error(`There is no record ${id} to change.`);
    return this.put(id, { ...record, ...fields });
  }

  remove(id: RecordId) {
    const existed = this.records.delete(String(id));
    if (existed) this.onChange();
    return existed;
  }

  replaceAll(entries: Iterable<[string, T]>) {
    this.records = new Map(entries);
    this.onChange();
  }

  highestId() {
    let highest = 0;
    for (const id of this.records.keys()) if (Number(id) > highest) highest = Number(id);
    return highest;
  }
}
