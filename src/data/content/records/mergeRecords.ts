import isEqual from 'fast-deep-equal';

/**
 * Writes the given fields over the stored records, one level deep. What came back unchanged keeps
 * its object, so a reloaded page draws no card again.
 */
export function mergeRecords<Item extends { id: number }>(
  stored: Record<number, Item>,
  records: readonly (Partial<Item> & Pick<Item, 'id'>)[],
): Record<number, Item> {
  const merged: Record<number, Item> = {};
  for (const record of records) {
    const before = merged[record.id] ?? stored[record.id];
    if (!before) {
      merged[record.id] = record as Item;
      continue;
    }
    const changed = Object.entries(record).filter(
      ([field, value]) => !isEqual(before[field as keyof Item], value),
    );
    if (changed.length) merged[record.id] = { ...before, ...Object.fromEntries(changed) };
  }
  return Object.keys(merged).length ? { ...stored, ...merged } : stored;
}
