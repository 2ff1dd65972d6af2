import isEqual from 'fast-deep-equal';

/**
 * The same vesk may be open on another device. What was changed there since this one loaded it stays:
 * only the fields that were changed here go over those of the server.
 */
export const mergeFields = <Fields extends object>(
  loaded: Fields,
  stored: Fields,
  here: Fields,
): Fields => {
  const merged = { ...here };
  for (const field of Object.keys(here) as (keyof Fields)[]) {
    if (field in stored && isEqual(here[field], loaded[field])) merged[field] = stored[field];
  }
  return merged;
};

/** The same for a list. What was added elsewhere comes last; deleted stays deleted, unless changed. */
export function mergeItems<Item extends { id?: number }>(
  loaded: Item[],
  stored: Item[],
  here: Item[],
): Item[] {
  const [before, now] = [loaded, stored].map(list => new Map(list.map(item => [item.id, item])));
  const kept = here.flatMap(item => {
    const [old, current] = [before.get(item.id), now.get(item.id)];
    if (!old) return item;
    if (!current) return isEqual(item, old) ? [] : item;
    return mergeFields(old, current, item);
  });
  const shown = new Set([...loaded, ...here].map(({ id }) => id));
  return [...kept, ...stored.filter(({ id }) => !shown.has(id))];
}
