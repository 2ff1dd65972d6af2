import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  selectedFilterAttributeValueIdsSelector,
  sharedWithFilterSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { isRefreshingSelector, openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import {
  type AnalyticsUserRow,
  type EAnalyticsScreenTabs,
  ECurrentList,
} from '@/data/stats/statsRecords';
import { calcHeight } from '@/ui/scaling/scaling';
import { sortChoices } from '../answers/sortChoices';
import { useAnswersHead } from '../answers/useAnswersHead';
import { useAttributesData } from '../breakdown/useAttributesData';
import { useHasAttributesToRender } from '../breakdown/useHasAttributesToRender';
import { HeaderTabs } from '../header_tabs/HeaderTabs';
import { ListLoading, ListNotice } from '../ListNotice';
import { StatsList } from '../StatsList';
import { Filter } from './Filter';
import { NobodyYet } from './NobodyYet';
import { getPeopleFilters } from './peopleFilters';
import { usePeopleList } from './usePeopleList';
import { UserRow, UsersSkeleton } from './UserRow';

const NOBODY: AnalyticsUserRow[] = [];

const keyOf = ({ user }: AnalyticsUserRow, index: number) =>
  `${user.id ?? user.guest_id ?? ''}-${index}`;

/** The people behind the numbers of a tab. */
export function PeopleScreen({ tab }: { tab: EAnalyticsScreenTabs }) {
  const people = usePeopleList(tab);
  const rows = people.data ?? NOBODY;
  // So that the way to the breakdown is open or closed.
  useAttributesData(tab);
  const hasAttributes = useHasAttributesToRender(tab);

  const { question, above, fixed, isPicked } = useAnswersHead(tab);
  const sortedChoices = useMemo(() => sortChoices(question), [question]);
  const isRefreshing = useSelector(isRefreshingSelector);
  const filters = getPeopleFilters(tab, question?.type);
  const isNarrowed = useSelector(selectedFilterAttributeValueIdsSelector).length > 0;
  const sharedWith = useSelector(sharedWithFilterSelector);
  // Somebody may have been here whose numbers are for others.
  const isUnseen = !useSelector(openVeskSelector)?.participants;
  const isEverybody =
    !isNarrowed && !isPicked && sharedWith.length !== 1 && people.filter === filters[0].value;

  const renderItem = useCallback(
    ({ item, index }: { item: AnalyticsUserRow; index: number }) => (
      <UserRow
        row={item}
        sortedChoices={sortedChoices}
        tab={tab}
        withDivider={!item.activity && Boolean(rows[index - 1]?.activity)}
      />
    ),
    [rows, sortedChoices, tab],
  );

  const renderFooter = () => {
    // A list that was pulled has its spinner at the top.
    if (people.isLoading && rows.length) return isRefreshing ? undefined : <ListLoading />;
    if (people.isLoading) return <UsersSkeleton />;
    if (people.error) return <ListNotice isFailed onRetry={people.onErrorRefresh} />;
    if (rows.length) return undefined;
    if (isEverybody && isUnseen) return <NobodyYet />;
    return <ListNotice isFailed={false} onRetry={() => people.onRefresh(false)} />;
  };

  return (
    <StatsList
      above={above}
      estimatedItemSize={calcHeight(64)}
      footer={<View>{renderFooter()}</View>}
      items={rows}
      keyExtractor={keyOf}
      onEndReached={people.onEndReached}
      onRefresh={() => people.onRefresh(true)}
      renderHead={isAway => (
        <>
          {fixed}
          <HeaderTabs
            currentList={ECurrentList.USERS}
            disableAttributes={!hasAttributes}
            isShowBottomDivider={isAway}
            tab={tab}
          >
            {!isPicked && (
              <Filter
                currentFilter={people.filter}
                filters={filters}
                onChangeFilter={people.onFilterChange}
              />
            )}
          </HeaderTabs>
        </>
      )}
      renderItem={renderItem}
      tab={tab}
    />
  );
}
