import { expect, test } from '@jest/globals';
import type { AttributeEntry } from '@/data/stats/attributes/attributesState';
import { getAttributeSections } from './attributeSections';
import { getBreakdownRows } from './breakdownRows';

const entry = (id: number, count: number | null, fields: Partial<AttributeEntry> = {}) => ({
  isLoading: false,
  error: null,
  next: null,
  ...fields,
  data: {
    id,
    title: `Attribute ${id}`,
    values:
      count === null
        ? null
        : Array.from({ length: count }, (_, index) => ({ id: index, name: `Value ${index}` })),
  },
});

function rowsOf(entries: AttributeEntry[], selectedId: number | null = null, isRefreshing = false) {
  const { sections, single } = getAttributeSections({
    attributes: entries.map(({ data }) => data),
    map: Object.fromEntries(entries.map(each => [each.data.id, each])),
    // The organization has values for all but the third.
    initial: Object.fromEntries(
      entries.map(({ data }) => [data.id, entry(data.id, data.id === 3 ? 0 : 1)]),
    ),
    isRefreshing,
    selectedId,
  });
  return getBreakdownRows(sections, Boolean(single), selectedId)
    .map(({ kind, id }) => `${kind} ${id}`)
    .join(', ');
}
const values = (id: number, count: number) => Array(count).fill(`value ${id}`).join(', ');

test.each([
  [
    'six values are five and a way to all',
    rowsOf([entry(1, 6), entry(2, 5)]),
    `title 1, ${values(1, 5)}, all 1, title 2, ${values(2, 5)}`,
  ],
  ['an opened one has all, without title', rowsOf([entry(1, 8), entry(2, 5)], 1), values(1, 8)],
  [
    'an attribute without values vanishes',
    rowsOf([entry(1, 7), entry(2, 0), entry(3, null)]),
    `title 1, ${values(1, 7)}`,
  ],
  [
    'a failed further page leaves what came before',
    rowsOf([entry(1, 2, { error: 'No answer' }), entry(2, 0, { error: 'No answer' }), entry(4, 1)]),
    `title 1, ${values(1, 2)}, title 4, value 4`,
  ],
  [
    'what is about to load has a place, and does not leave another alone',
    rowsOf([entry(1, null), entry(2, 6)]),
    `title 1, ${Array(5).fill('loading 1').join(', ')}, title 2, ${values(2, 5)}, all 2`,
  ],
  [
    'refreshing shows no placeholders',
    rowsOf([entry(1, 1, { isLoading: true }), entry(2, null, { isLoading: true })], null, true),
    'title 1, value 1, title 2',
  ],
])('%s', (_name, rows, expected) => expect(rows).toBe(expected));
