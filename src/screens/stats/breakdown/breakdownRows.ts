import type { AttributeValueRecord } from '@/data/stats/statsRecords';
import { type AttributeSection, SHORT_LENGTH } from './attributeSections';

/** One line of a breakdown. */
export type BreakdownRow = { key: string; id: number } & (
  | { kind: 'title'; title: string }
  | { kind: 'value'; value: AttributeValueRecord }
  | { kind: 'loading' }
  | { kind: 'all' }
);

/**
 * All attributes with the first of their values, or a single one with all of them. The title of one
 * that the user has opened stands above the list, and its error below.
 */
export function getBreakdownRows(
  sections: AttributeSection[],
  isSingle: boolean,
  selectedId: number | null,
): BreakdownRow[] {
  return sections.flatMap(({ id, title, values, isSkeleton, isError }) => {
    // One sentence below the list says it for all.
    if (isError && !values.length) return [];
    const line = <Kind extends BreakdownRow['kind']>(kind: Kind) => ({
      kind,
      id,
      key: `${kind}-${id}`,
    });
    const rows: BreakdownRow[] = selectedId === null ? [{ ...line('title'), title }] : [];
    if (isSkeleton) {
      const places = Array.from({ length: SHORT_LENGTH }, (_, place) => ({
        ...line('loading'),
        key: `loading-${id}-${place}`,
      }));
      return [...rows, ...places];
    }
    const hasMore = !isSingle && values.length > SHORT_LENGTH;
    for (const value of hasMore ? values.slice(0, SHORT_LENGTH) : values) {
      rows.push({ kind: 'value', id, value, key: `value-${id}-${value.id}` });
    }
    if (hasMore) rows.push(line('all'));
    return rows;
  });
}
