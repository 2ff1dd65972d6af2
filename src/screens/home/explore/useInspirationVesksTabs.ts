import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { buildInspirationTabs, type InspirationTab } from './buildInspirationTabs';
import { getResults, toggleTab } from './exploreSelection';
import { exploreVesksSelector } from './exploreVesksSlice';
import { useAnsweredTags } from './useAnsweredTags';

/** The tabs of the explore list, which of them are selected, and the vesks to show for it. */
export function useInspirationVesksTabs({ searchStr = '' }: { searchStr?: string }) {
  const { vesks } = useSelector(exploreVesksSelector);
  const { useCases, industries } = useAnsweredTags();
  const tabSet = useMemo(
    () => buildInspirationTabs(vesks, useCases, industries),
    [vesks, useCases, industries],
  );

  // Other tabs than those it was made for start with their own selection.
  const [made, setMade] = useState({ tabSet, tabs: tabSet.initialSelectedTabs });
  const selectedTabs = made.tabSet === tabSet ? made.tabs : tabSet.initialSelectedTabs;
  const select = (tabs: readonly InspirationTab[]) => setMade({ tabSet, tabs: [...tabs] });

  const results = useMemo(
    () => getResults(vesks, tabSet, selectedTabs, searchStr),
    [vesks, tabSet, selectedTabs, searchStr],
  );
  return {
    tabs: tabSet.tabs,
    selectedTabs,
    results,
    selectAllTabs: () => select([]),
    toggleTabIsSelected: (tab: InspirationTab) =>
      select(toggleTab(selectedTabs, tab, tabSet.tabs.length)),
  };
}
