import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { sectionOf } from '@/content/records/sectionOf';
import { EQuestionType, ESectionType } from '@/content/records/veskRecords';
import { veskItemSelector } from '@/content/vesks/veskSelectors';
import { answersIdsFilterSelector, veskIdSelector } from '@/stats_data/lists/analyticsSelectors';
import {
  type AnalyticsUserRow,
  type EAnalyticsScreenTabs,
  ECurrentList,
} from '@/stats_data/records/statsRecords';
import { calcHeight } from '@/ui/scaling/scaling';
import { useAttributesData } from '../breakdown/useAttributesData';
import { useHasAttributesToRender } from '../breakdown/useHasAttributesToRender';
import { HeaderTabs } from '../header_tabs/HeaderTabs';
import { ListLoading, ListNotice } from '../stats_list/ListNotice';
import { StatsList } from '../stats_list/StatsList';
import { Filter } from './Filter';
import { getPeopleFilters } from './peopleTabs';
import { UserRow } from './UserRow';
import { UsersSkeleton } from './UsersSkeleton';
import { usePeopleList } from './usePeopleList';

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

  const vesk = useSelector(veskItemSelector(useSelector(veskIdSelector)));
  const question = sectionOf(vesk, ESectionType.QUESTION)?.questions?.[0];
  const isChoicePicked = useSelector(answersIdsFilterSelector).length > 0 && tab === 'answers';
  const sortedChoices = useMemo(
    () =>
      question && question.type !== EQuestionType.OPEN_ENDED
        ? question.choices.toSorted((one, other) => (one.order ?? 0) - (other.order ?? 0))
        : undefined,
    [question],
  );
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
    if (people.isLoading) return rows.length ? <ListLoading /> : <UsersSkeleton />;
    if (people.error) return <ListNotice isFailed onRetry={people.onErrorRefresh} />;
    if (rows.length) return undefined;
    return <ListNotice isFailed={false} onRetry={() => people.onRefresh()} />;
  };

  return (
    <StatsList
      estimatedItemSize={calcHeight(64)}
      footer={<View>{renderFooter()}</View>}
      items={rows}
      keyExtractor={keyOf}
      onEndReached={people.onEndReached}
      onRefresh={people.onRefresh}
      renderHead={isAway => (
        <HeaderTabs
          currentList={ECurrentList.USERS}
          disableAttributes={!hasAttributes}
          isShowBottomDivider={isAway}
          tab={tab}
        >
          {!isChoicePicked && (
            <Filter
              currentFilter={people.filter}
              filters={getPeopleFilters(tab, question?.type)}
              onChangeFilter={people.onFilterChange}
            />
          )}
        </HeaderTabs>
      )}
      renderItem={renderItem}
      tab={tab}
    />
  );
}
