import { useSelector } from 'react-redux';
import {
  displayModeSelector,
  filterAttributesMapByIdSelector,
  initialAttributesMapByIdSelector,
  organizationAttributesSelector,
  tabMapSelector,
} from '@/data/stats/attributes/attributesSelectors';
import type { RootState } from '@/root/store/rootReducer';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

/** Whether a breakdown would say anything: by an attribute that is chosen in the filter it doesn't. */
export const useHasAttributesToRender = (tab: EAnalyticsScreenTabs) =>
  useSelector((state: RootState) => {
    const map = tabMapSelector(tab, displayModeSelector(state))(state);
    const filters = filterAttributesMapByIdSelector(state);
    const initial = initialAttributesMapByIdSelector(state);
    return Boolean(
      organizationAttributesSelector(state)?.some(({ id, values }) => {
        if (filters?.[id]?.selectedValues.length) return false;
        const isOpen = map?.[id]?.isLoading || map?.[id]?.error;
        return isOpen || (values ?? initial?.[id]?.data.values)?.length;
      }),
    );
  });

/** Whether the organization has any attribute with a value. */
export const useHasOrganizationAttributes = () =>
  useSelector((state: RootState) =>
    Object.values(initialAttributesMapByIdSelector(state) ?? {}).some(
      ({ data }) => data.values?.length,
    ),
  );
