import type { AttributeEntry, AttributesMap } from '@/data/stats/attributes/attributesState';
import type { AttributeValueRecord, Cursor } from '@/data/stats/statsRecords';

/** One attribute in a breakdown. */
export interface AttributeSection {
  id: number;
  title: string;
  /** What has come of it, all of it when it stands alone. */
  values: AttributeValueRecord[];
  next: Cursor;
  isLoading: boolean;
  isError: boolean;
  /** Its first values are on their way. */
  isSkeleton: boolean;
  /** To be loaded now. */
  isDue: boolean;
}

interface Input {
  attributes: AttributeEntry['data'][] | null;
  /** Of the tab, in the display mode shown. */
  map: AttributesMap | null;
  /** Tells which attributes have any values at all. */
  initial: AttributesMap | null;
  isRefreshing: boolean;
  /** The one that the user has opened. */
  selectedId: number | null;
}

/** In the list of all, an attribute shows its first values and a way to the others. */
export const SHORT_LENGTH = 5;

export function getAttributeSections(input: Input) {
  const { attributes, map, initial, isRefreshing, selectedId } = input;
  const sections = (attributes ?? [])
    .filter(({ id }) => selectedId === null || id === selectedId)
    .flatMap(({ id, title }): AttributeSection[] => {
      const entry = map?.[id];
      if (!entry) return [];
      const { isLoading, error, next } = entry;
      const { values } = entry.data;
      const hasValues = Boolean(initial?.[id]?.data.values?.length);
      const isDue = !isLoading && !error && !values && (hasValues || isRefreshing);
      return [
        {
          id,
          title,
          values: values ?? [],
          next,
          isLoading,
          isError: Boolean(error),
          isSkeleton: (isLoading || isDue) && !values?.length && !isRefreshing,
          isDue,
        },
      ];
    })
    .filter(
      ({ values, isError, isLoading, isDue }) => values.length > 0 || isError || isLoading || isDue,
    );
  /** Shown with all its values: opened by the user, or the only one there is. */
  const single = sections.length === 1 ? sections[0] : null;
  return { sections, single };
}
