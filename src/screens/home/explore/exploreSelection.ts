import type { VeskShare } from '@/data/content/records/playlistRecords';
import {
  FEATURED_TAB,
  isSameTab,
  type InspirationTab,
  type InspirationTabs,
} from './buildInspirationTabs';

/** No selected tab means all vesks. */
type Selection = readonly InspirationTab[];

/** The newest choice leads, behind the featured vesks. Choosing the last tab means all of them. */
export function toggleTab(selection: Selection, tab: InspirationTab, tabCount: number): Selection {
  const others = selection.filter(selected => !isSameTab(selected, tab));
  if (others.length < selection.length) return others;
  if (selection.length + 1 === tabCount) return [];
  const featured = selection.filter(selected => isSameTab(selected, FEATURED_TAB));
  return [...featured, tab, ...selection.filter(selected => !isSameTab(selected, FEATURED_TAB))];
}

/** What shows for a search, else for the selected tabs; each vesk once. */
export function getResults(
  shares: readonly VeskShare[],
  { sharesOf }: InspirationTabs,
  selection: Selection,
  searchStr: string,
): readonly VeskShare[] {
  if (searchStr) {
    const wanted = searchStr.toLowerCase();
    return shares.filter(({ subject }) => subject.toLowerCase().includes(wanted));
  }
  const found = selection.length
    ? selection.flatMap(sharesOf)
    : [...sharesOf(FEATURED_TAB), ...shares];
  return [...new Map(found.map(share => [share.id, share])).values()];
}
