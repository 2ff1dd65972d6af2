import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { filterAttributeByIdSelector } from '@/data/stats/attributes/attributesSelectors';
import {
  getSearchList,
  setSelectedFilterAttributeValues,
} from '@/data/stats/attributes/attributesSlice';
import { countAnew } from '@/data/stats/lists/analyticsSlice';
import { PillButton } from '@/ui/buttons/PillButton';
import { AnimatedBottomSheet } from '../AnimatedBottomSheet';
import { FilterPanelHeader } from './FilterPanelHeader';
import { SearchHeader } from './SearchHeader';
import { useValueChoice } from './useValueChoice';
import { FilterList, SearchList } from './valueLists';

interface Props {
  attributeId: number | null;
  isVisible: boolean;
  onClose: () => void;
}

const record = (handler: string, data?: object) =>
  log({ event: `FilterBottomSheet.${handler}`, data });

/** The values of one attribute, to tick those whose people are counted. */
export function FilterBottomSheet({ attributeId, isVisible, onClose }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const choice = useValueChoice(isVisible, attributeId);
  const title = useSelector(filterAttributeByIdSelector(attributeId ?? -1))?.data.title ?? '';
  const [isSearching, setIsSearching] = useState(false);
  const [isSelectedOnly, setIsSelectedOnly] = useState(false);
  if (attributeId === null) return null;

  const leave = () => {
    setIsSelectedOnly(false);
    setIsSearching(false);
    onClose();
  };
  const finish = () => {
    const valueIds = choice.selected.map(({ id }) => id);
    dispatch(record('handleDoneButtonPress', { attributeId, valueIds }));
    dispatch(countAnew());
    dispatch(setSelectedFilterAttributeValues({ attributeId, values: choice.selected }));
    leave();
  };
  const search = () => {
    dispatch(record('handleSearch', { attributeId }));
    dispatch(getSearchList({ attributeId, reset: true }));
    choice.tidy();
    setIsSearching(true);
  };
  const endSearch = () => {
    dispatch(record('handleSearchDone'));
    choice.tidy();
    setIsSearching(false);
  };
  const toggleSelectedOnly = () => {
    const data = { isShowSelectedFilters: !isSelectedOnly };
    dispatch(record('handleShowSelectedFilters', data));
    if (!isSelectedOnly) choice.tidy();
    setIsSelectedOnly(!isSelectedOnly);
  };
  const clear = () => {
    dispatch(record('handleClearFilters'));
    choice.clear();
    setIsSelectedOnly(false);
  };

  const list = { attributeId, choice };
  return (
    <AnimatedBottomSheet
      isSteady
      backdropOpacity={0.3}
      footer={
        isSearching ? undefined : (
          <PillButton content={t('analytics.attributes.filterPanel.done')} onPress={finish} />
        )
      }
      isFullscreen={isSearching}
      isVisible={isVisible}
      label={title}
      maxShare={0.8}
      onClose={() => {
        // Back to the list first, with all its ticks.
        if (isSearching) {
          endSearch();
          return;
        }
        dispatch(record('handleClose'));
        leave();
      }}
    >
      {isSearching ? (
        <>
          <SearchHeader attributeId={attributeId} onDone={endSearch} />
          <SearchList {...list} />
        </>
      ) : (
        <>
          <FilterPanelHeader
            isSelectedOnly={isSelectedOnly}
            onClear={clear}
            onSearch={search}
            onSelectedCountPress={toggleSelectedOnly}
            selectedCount={choice.selected.length}
            title={title}
          />
          <FilterList {...list} isSelectedOnly={isSelectedOnly} />
        </>
      )}
    </AnimatedBottomSheet>
  );
}
