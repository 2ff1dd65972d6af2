import type { VeskShare } from '@/data/content/records/playlistRecords';

export const ETabType = { USE_CASE: 'USE_CASE', INDUSTRY: 'INDUSTRY' } as const;
export type ETabType = (typeof ETabType)[keyof typeof ETabType];

/** A tag that vesks of the explore list carry. */
export interface InspirationTab {
  type: ETabType;
  id: string;
}

/** Leads, whatever the user answered. */
export const FEATURED_TAB: InspirationTab = { type: ETabType.USE_CASE, id: 'featured' };
/** With fewer vesks at first, further tabs join the selection. */
const ENOUGH_VESKS = 9;

const keyOf = ({ type, id }: InspirationTab) => `${type} ${id}`;
export const isSameTab = (a: InspirationTab, b: InspirationTab) => keyOf(a) === keyOf(b);

const tabsOf = (type: ETabType, tags: readonly string[] = []): InspirationTab[] =>
  tags.map(id => ({ type, id }));

export interface InspirationTabs {
  tabs: InspirationTab[];
  /** In the order in which their vesks show. */
  initialSelectedTabs: InspirationTab[];
  /** The vesks of a tab, in list order. */
  sharesOf: (tab: InspirationTab) => VeskShare[];
}

/** Turns the tags of the list into tabs; what the user answered comes first and is selected. */
export function buildInspirationTabs(
  shares: readonly VeskShare[],
  answeredUseCases: readonly string[],
  answeredIndustries: readonly string[],
): InspirationTabs {
  const sharesByTab = new Map<string, VeskShare[]>();
  const useCases = new Map<string, InspirationTab>();
  const industries = new Map<string, InspirationTab>();
  const index = (share: VeskShare, tags: InspirationTab[], known: typeof useCases) => {
    for (const tab of tags) {
      const key = keyOf(tab);
      known.set(key, tab);
      const carriers = sharesByTab.get(key);
      if (carriers) carriers.push(share);
      else sharesByTab.set(key, [share]);
    }
  };
  for (const share of shares) {
    index(share, tabsOf(ETabType.USE_CASE, share.vesk_use_case_tags), useCases);
    index(share, tabsOf(ETabType.INDUSTRY, share.vesk_industry_tags), industries);
  }
  const sharesOf = (tab: InspirationTab) => sharesByTab.get(keyOf(tab)) ?? [];

  const initialSelectedTabs = [
    ...tabsOf(ETabType.USE_CASE, [...new Set([FEATURED_TAB.id, ...answeredUseCases])]),
    ...tabsOf(ETabType.INDUSTRY, [...new Set(answeredIndustries)]),
  ].filter(tab => sharesOf(tab).length > 0);
  const others = [...useCases.values(), ...industries.values()].filter(
    tab => !initialSelectedTabs.some(selected => isSameTab(selected, tab)),
  );
  const tabs = [...initialSelectedTabs, ...others];

  const shown = new Set(initialSelectedTabs.flatMap(sharesOf).map(({ id }) => id));
  for (const tab of others) {
    if (shown.size >= ENOUGH_VESKS) break;
    initialSelectedTabs.push(tab);
    for (const { id } of sharesOf(tab)) shown.add(id);
  }
  return { tabs, initialSelectedTabs, sharesOf };
}
