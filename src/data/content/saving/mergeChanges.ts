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

/** Some field was changed on both, and not to the same. */
export const isChangedOnBoth = <Fields extends object>(
  loaded: Fields,
  stored: Fields,
  here: Fields,
) =>
  (Object.keys(here) as (keyof Fields)[]).some(
    field =>
      field in stored &&
      [loaded[field], here[field]].every(value => !isEqual(value, stored[field])) &&
      !isEqual(here[field], loaded[field]),
  );

/**
 * As `mergeFields`, for a list. What was added elsewhere comes last; deleted stays deleted, unless changed. An
 * order that was changed only elsewhere is taken over.
 */
export function mergeItems<Item extends object>(
  loaded: Item[],
  stored: Item[],
  here: Item[],
  keyOf: (item: Item) => unknown = item => (item as { id?: number }).id,
): Item[] {
  const byKey = (list: Item[]) => new Map(list.map(item => [keyOf(item), item]));
  const [before, now, mine] = [byKey(loaded), byKey(stored), byKey(here)];
  const kept = here.flatMap(item => {
    const [old, current] = [before.get(keyOf(item)), now.get(keyOf(item))];
    if (!old) return item;
    if (!current) return isEqual(item, old) ? [] : item;
    return mergeFields(old, current, item);
  });
  const added = stored.filter(item => !before.has(keyOf(item)) && !mine.has(keyOf(item)));
  const merged = [...kept, ...added];

  const isMoved = (other: typeof now) => {
    const common = [...before.keys()].filter(key => other.has(key));
    return !isEqual(
      common,
      [...other.keys()].filter(key => before.has(key)),
    );
  };
  if (isMoved(mine) || !isMoved(now)) return merged;
  const places = [...now.keys()];
  const placeOf = (item: Item) => places.indexOf(keyOf(item)) + 1 || places.length + 1;
  return merged.sort((one, other) => placeOf(one) - placeOf(other));
}
