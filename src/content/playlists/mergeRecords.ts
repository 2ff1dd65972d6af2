import isEqual from 'fast-deep-equal';

/**
 * Writes the given fields over the stored records, one level deep. What came back unchanged keeps
 * its object, so a reloaded page draws no card again.
 */
export function mergeRecords<Item extends { id: number }>(
  stored: Record<number, Item>,
  records: readonly Item[],
): Record<number, Item> {
  const merged: Record<number, Item> = {};
  for (const record of records) {
    const before = merged[record.id] ?? stored[record.id];
    if (!before) {
      merged[record.id] = record;
      continue;
    }
    const fields = Object.keys(record) as (keyof Item)[];
    const changed = fields.filter(field => !isEqual(before[field], record[field]));
    if (!changed.length) continue;
    const next = { ...before };
    for (const field of changed) next[field] = record[field];
    merged[record.id] = next;
  }
  return Object.keys(merged).length ? { ...stored, ...merged } : stored;
}
