import { useSelector } from 'react-redux';
import {
  displayModeSelector,
  filterAttributesMapByIdSelector,
  initialAttributesMapByIdSelector,
  organizationAttributesSelector,
  tabMapSelector,
} from '@/data/stats/attributes/attributesSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

/** Whether a breakdown would say anything: by an attribute that is chosen in the filter it doesn't. */
export function useHasAttributesToRender(tab: EAnalyticsScreenTabs) {
  const map = useSelector(tabMapSelector(tab, useSelector(displayModeSelector)));
  const filters = useSelector(filterAttributesMapByIdSelector);
  const initial = useSelector(initialAttributesMapByIdSelector);
  const attributes = useSelector(organizationAttributesSelector);
  return Boolean(
    attributes?.some(({ id, values }) => {
      if (filters?.[id]?.selectedValues.length) return false;
      const isOpen = map?.[id]?.isLoading || map?.[id]?.error;
      return isOpen || (values ?? initial?.[id]?.data.values)?.length;
    }),
  );
}

/** Whether the organization has any attribute with a value. */
export function useHasOrganizationAttributes() {
  const initial = useSelector(initialAttributesMapByIdSelector);
  return Object.values(initial ?? {}).some(({ data }) => data.values?.length);
}
