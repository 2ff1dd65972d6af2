import { expect, test } from '@jest/globals';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { buildInspirationTabs, ETabType, type InspirationTab } from './buildInspirationTabs';
import { getResults, toggleTab } from './exploreSelection';

const goal = (id: string): InspirationTab => ({ type: ETabType.USE_CASE, id });
const industry = (id: string): InspirationTab => ({ type: ETabType.INDUSTRY, id });
const share = (id: number, useCases?: string[], industries?: string[]) =>
  ({
    id,
    subject: `Vesk ${id}`,
    vesk_use_case_tags: useCases,
    vesk_industry_tags: industries,
  }) as VeskShare;
const many = (count: number, useCases: string[]) =>
  Array.from({ length: count }, (_, index) => share(100 + index, useCases));
const ids = (shares: readonly VeskShare[]) => shares.map(({ id }) => id);

const shares = [
  share(1, ['safety'], ['retail']),
  share(2, ['featured', 'sales'], ['health']),
  share(3, ['sales', 'safety'], ['retail']),
  share(4),
];

test('answers that vesks carry come first, behind the featured ones', () => {
  const { tabs, initialSelectedTabs } = buildInspirationTabs(
    [...shares, ...many(9, ['sales'])],
    ['sales', 'nobody-has-it'],
    ['health'],
  );
  const first = [goal('featured'), goal('sales'), industry('health')];
  expect(initialSelectedTabs).toEqual(first);
  expect(tabs).toEqual([...first, goal('safety'), industry('retail')]);
});

test('further tabs are selected until there are nine vesks to see', () => {
  const seven = many(7, ['safety']);
  const { initialSelectedTabs } = buildInspirationTabs([...shares, ...seven], [], []);
  expect(initialSelectedTabs).toEqual([goal('featured'), goal('safety')]);
  expect(buildInspirationTabs(many(9, ['featured', 'sales']), [], []).initialSelectedTabs).toEqual([
    goal('featured'),
  ]);
  // Never enough: all of them.
  const few = buildInspirationTabs(shares, [], []);
  expect(few.initialSelectedTabs).toHaveLength(few.tabs.length);
});

test('the newest choice leads behind the featured vesks, and all chosen means all', () => {
  const count = 4;
  let selection = toggleTab([goal('featured')], goal('sales'), count);
  selection = toggleTab(selection, industry('retail'), count);
  expect(selection).toEqual([goal('featured'), industry('retail'), goal('sales')]);
  expect(toggleTab(selection, goal('safety'), count)).toEqual([]);
  expect(toggleTab([industry('sales')], goal('sales'), count)).toHaveLength(2);
  expect(toggleTab([goal('sales')], goal('sales'), count)).toEqual([]);
});

test.each<[string, InspirationTab[], string, number[]]>([
  ['each vesk once, in the order of the tabs', [goal('sales'), goal('safety')], '', [2, 3, 1]],
  ['all of them, featured ones first', [], '', [2, 1, 3, 4]],
  ['what a search finds, whatever is selected', [goal('sales')], 'VESK 4', [4]],
  ['a search takes blanks as they are', [], ' ', [1, 2, 3, 4]],
])('shows %s', (_, selection, searchStr, expected) => {
  const tabs = buildInspirationTabs(shares, [], []);
  expect(ids(getResults(shares, tabs, selection, searchStr))).toEqual(expected);
});
