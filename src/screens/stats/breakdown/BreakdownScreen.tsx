import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  displayModeSelector,
  hasBreakdownFailedSelector,
  selectedFilterAttributeValueIdsSelector,
  sharedWithFilterSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { breakdownTabs } from '@/data/stats/attributes/breakdownTabs';
import { countAnew, setCurrentList } from '@/data/stats/lists/analyticsSlice';
import {
  type EAnalyticsScreenTabs,
  ECurrentList,
  ESharedWithFilter,
} from '@/data/stats/statsRecords';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Exits } from '@/ui/overlays/Exits';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { fontSizes } from '@/ui/theme/theme';
import { useAnswersHead } from '../answers/useAnswersHead';
import { AttributesSorting } from '../header_tabs/AttributesSorting';
import { HeaderTabs } from '../header_tabs/HeaderTabs';
import { ListLoading, ListNotice } from '../ListNotice';
import { StatsList } from '../StatsList';
import { AttributeValueItem } from './AttributeValueItem';
import { type BreakdownRow, getBreakdownRows } from './breakdownRows';
import { GuestsAttribute } from './GuestsAttribute';
import { LoadingState } from './LoadingState';
import { ResultSummary } from './ResultSummary';
import { SectionHeader } from './SectionHeader';
import { useAttributesData } from './useAttributesData';
import { useHasAttributesToRender } from './useHasAttributesToRender';

const keyOf = ({ key }: BreakdownRow) => key;

/** The numbers of a tab by what the organization knows of its learners. */
export function BreakdownScreen({ tab }: { tab: EAnalyticsScreenTabs }) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const displayMode = useSelector(displayModeSelector);
  const [selectedId, setSelectedId] = useState<number | null>(null);
  const { sections, single } = useAttributesData(tab, selectedId);
  // The filter has left nobody in the attribute that was opened: the others show again.
  if (selectedId !== null && !sections.length) setSelectedId(null);
  const rows = useMemo(
    () => getBreakdownRows(sections, Boolean(single), selectedId),
    [sections, selectedId, single],
  );

  const hasAttributes = useHasAttributesToRender(tab);
  useEffect(() => {
    if (isFocused && !hasAttributes) dispatch(setCurrentList(ECurrentList.USERS));
  }, [dispatch, hasAttributes, isFocused]);

  const load = useCallback(
    (attributeId: number) => dispatch(breakdownTabs[tab].load({ attributeIds: [attributeId] })),
    [dispatch, tab],
  );
  const select = useCallback(
    (id: number) => {
      dispatch(log({ event: 'AttributesList.handleSelectSection', data: { id, selectedId } }));
      setSelectedId(id === selectedId ? null : id);
      const section = sections.find(each => each.id === id);
      if (id !== selectedId && section?.next && !section.isError && !section.isLoading) load(id);
    },
    [dispatch, load, sections, selectedId],
  );
  const hasFailed = useSelector(hasBreakdownFailedSelector(tab));
  const retry = () => {
    dispatch(log({ event: 'AttributesList.handleErrorRefresh', data: { id: single?.id } }));
    // A further page is missing, or much more than one list.
    if (single?.values.length) load(single.id);
    else dispatch(countAnew());
  };
  const handleEndReached = () => {
    if (!single?.next || single.isLoading || single.isError) return;
    dispatch(log({ event: 'AttributesList.handleEndReached', data: { id: single.id } }));
    load(single.id);
  };
  const handleRefresh = () => {
    dispatch(log({ event: 'AttributesList.handleRefresh' }));
    const attributeIds = sections.map(({ id }) => id);
    dispatch(breakdownTabs[tab].load({ attributeIds, clearAnalyticsCache: true, reset: true }));
  };

  const isAlone = Boolean(single) && selectedId === null;
  const renderItem = useCallback(
    ({ item: row }: { item: BreakdownRow }) => {
      if (row.kind === 'value') {
        return <AttributeValueItem displayMode={displayMode} item={row.value} tab={tab} />;
      }
      if (row.kind === 'loading') return <LoadingState />;
      if (row.kind === 'all') return <ViewAllButton id={row.id} onPress={select} />;
      return (
        <SectionHeader
          id={row.id}
          onPress={isAlone ? undefined : () => select(row.id)}
          title={row.title}
        />
      );
    },
    [displayMode, isAlone, select, tab],
  );

  const isFiltered = useSelector(selectedFilterAttributeValueIdsSelector).length > 0;
  const sharedWith = useSelector(sharedWithFilterSelector);
  // Guests have no attributes, and nobody sends them anything.
  const hasGuests =
    !isFiltered &&
    selectedId === null &&
    !(sharedWith.length === 1 && sharedWith[0] === ESharedWithFilter.COMMUNICATION_HUB);

  const { above, fixed } = useAnswersHead(tab);
  // The totals are those of all.
  const withSummary =
    tab === 'overview' && selectedId === null && !isFiltered && sharedWith.length !== 1;

  const renderFooter = () => {
    if (single?.values.length && single.isLoading) return <ListLoading />;
    return hasFailed ? <ListNotice isFailed onRetry={retry} /> : undefined;
  };

  return (
    <StatsList
      above={withSummary ? <ResultSummary /> : above}
      estimatedItemSize={calcHeight(30)}
      footer={renderFooter()}
      header={hasGuests ? <GuestsAttribute tab={tab} /> : undefined}
      items={rows}
      keyExtractor={keyOf}
      onEndReached={handleEndReached}
      onRefresh={handleRefresh}
      renderHead={isAway => (
        <>
          {fixed}
          <HeaderTabs
            currentList={ECurrentList.ATTRIBUTES}
            isShowBottomDivider={isAway && selectedId === null}
            tab={tab}
          >
            <AttributesSorting tab={tab} />
          </HeaderTabs>
          {single && selectedId !== null && (
            <>
              {isFocused && <Exits onLeave={() => select(single.id)} />}
              <SectionHeader
                isSelected
                id={single.id}
                onPress={() => select(single.id)}
                title={single.title}
              />
            </>
          )}
        </>
      )}
      renderItem={renderItem}
      tab={tab}
    />
  );
}

/** An attribute has more values than the list of all attributes shows. */
function ViewAllButton({ id, onPress }: { id: number; onPress: (id: number) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const press = () => {
    dispatch(log({ event: 'ViewAllButton.handleViewAll', data: { id } }));
    onPress(id);
  };
  return (
    <LinkButton
      fontSize={fontSizes.s15}
      label={t('analytics.attributes.viewAll')}
      onPress={press}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  // In line with the figures above.
  button: {
    alignSelf: 'flex-end',
    marginHorizontal: calcWidth(8),
    paddingHorizontal: calcWidth(8),
  },
});
