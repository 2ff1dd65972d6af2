import Eraser from 'lucide-react-native/icons/eraser';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  organizationAttributesSelector,
  selectedFilterAttributeValueIdsSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { getFilterList, resetSearchValues } from '@/data/stats/attributes/attributesSlice';
import { countAnew } from '@/data/stats/lists/analyticsSlice';
import type { RootState } from '@/root/store/rootReducer';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { useHasOrganizationAttributes } from '../breakdown/useHasAttributesToRender';
import { AttributeChip } from './AttributeChip';
import { FilterBottomSheet } from './FilterBottomSheet';

/** Narrows all numbers to people with chosen values: one chip per attribute. */
export function AttributesFilter() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const attributeIds = useSelector(
    (state: RootState) => organizationAttributesSelector(state)?.map(({ id }) => id),
    shallowEqual,
  );
  const isFiltered = useSelector(selectedFilterAttributeValueIdsSelector).length > 0;
  const hasValues = useHasOrganizationAttributes();
  const [attributeId, setAttributeId] = useState<number | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  // Nobody to choose among yet.
  if (!attributeIds?.length || (!hasValues && !isFiltered)) return null;

  const open = (id: number) => {
    dispatch(log({ event: 'AttributesFilter.handleFilterPress', data: { id } }));
    dispatch(getFilterList({ attributeId: id }));
    setAttributeId(id);
    setIsOpen(true);
  };
  const close = () => {
    dispatch(log({ event: 'AttributesFilter.handleFilterPanelClose' }));
    setIsOpen(false);
    dispatch(resetSearchValues());
  };
  const clearAll = () => {
    dispatch(log({ event: 'AttributesFilter.handlePressClearFilters' }));
    dispatch(countAnew({ withFiltersReset: true }));
  };

  return (
    <View style={styles.bar}>
      <ScrollView
        horizontal
        contentContainerStyle={styles.chips}
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
      >
        {attributeIds.map(id => (
          <AttributeChip key={id} id={id} onPress={open} />
        ))}
      </ScrollView>
      {isFiltered && (
        <Touchable
          accessibilityLabel={t('analytics.attributes.filterPanel.clearAll')}
          onPress={clearAll}
          style={styles.clear}
          testID="clear-filters"
        >
          <Eraser color={colors.text} size={calcWidth(20)} />
        </Touchable>
      )}
      <FilterBottomSheet attributeId={attributeId} isVisible={isOpen} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.overviewDivider,
  },
  strip: { flex: 1 },
  chips: {
    gap: calcWidth(8),
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(16),
  },
  clear: {
    width: calcWidth(48),
    height: calcWidth(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderStartWidth: 1,
    borderStartColor: colors.overviewDivider,
    borderRadius: radii.small,
  },
});
