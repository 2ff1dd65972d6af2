import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  filterAttributeByIdSelector,
  searchDataSelector,
  searchValuesErrorSelector,
  searchValuesLoadingSelector,
  searchValuesNextSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { getFilterList, getSearchList } from '@/data/stats/attributes/attributesSlice';
import type { AttributeValueRecord } from '@/data/stats/statsRecords';
import type { useValueChoice } from './useValueChoice';
import { ValuesList } from './ValuesList';

interface Props {
  attributeId: number;
  choice: ReturnType<typeof useValueChoice>;
}

/** After the last page come those that the pages don't hold, so that they can be unticked. */
const withMissing = (values: AttributeValueRecord[], others: AttributeValueRecord[]) => {
  const ids = new Set(values.map(({ id }) => id));
  return [...values, ...others.filter(({ id }) => !ids.has(id))];
};

/** All values of the attribute, page by page, or the ticked ones. */
export function FilterList({
  attributeId,
  choice,
  isSelectedOnly,
}: Props & { isSelectedOnly: boolean }) {
  const dispatch = useDispatch();
  const entry = useSelector(filterAttributeByIdSelector(attributeId));
  const { isLoading = false, error = null, next = null } = entry ?? {};
  const loaded = entry?.data.values ?? [];
  const isComplete = !next && !isLoading;
  const load = (handler: string, reset?: boolean) => {
    dispatch(log({ event: `FilterList.${handler}`, data: { attributeId } }));
    dispatch(getFilterList({ attributeId, reset }));
  };
  if (isSelectedOnly) return <ValuesList choice={choice} values={choice.listed} />;
  return (
    <ValuesList
      choice={choice}
      hasFailed={Boolean(error)}
      isLoading={isLoading}
      hasMore={Boolean(next)}
      onLoad={load}
      values={isComplete ? withMissing(loaded, choice.initial) : loaded}
    />
  );
}

/** The values that match the search. */
export function SearchList({ attributeId, choice }: Props) {
  const dispatch = useDispatch();
  const found = useSelector(searchDataSelector);
  const isLoading = useSelector(searchValuesLoadingSelector);
  const error = useSelector(searchValuesErrorSelector);
  const next = useSelector(searchValuesNextSelector);
  const load = (handler: string, reset?: boolean) => {
    dispatch(log({ event: `SearchList.${handler}`, data: { attributeId } }));
    dispatch(getSearchList({ attributeId, reset }));
  };
  return (
    <ValuesList
      isFilling
      choice={choice}
      hasFailed={Boolean(error)}
      isLoading={isLoading}
      hasMore={Boolean(next)}
      onLoad={load}
      othersFrom={found.length}
      values={next || isLoading ? found : withMissing(found, choice.listed)}
    />
  );
}
