import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  filterAttributeByIdSelector,
  initialAttributesMapByIdSelector,
  organizationAttributesSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

/** An attribute, and what is chosen in it. */
export function AttributeChip({ id, onPress }: { id: number; onPress: (id: number) => void }) {
  const attribute = useSelector(organizationAttributesSelector)?.find(each => each.id === id);
  const initial = useSelector(initialAttributesMapByIdSelector)?.[id];
  const selected = useSelector(filterAttributeByIdSelector(id))?.selectedValues ?? [];
  const isSelected = selected.length > 0;
  // Not yet counted: what came with the list of attributes tells whether there are any values.
  const isEmpty = !isSelected && !(attribute?.values ?? initial?.data.values)?.length;
  const names = selected.map(({ name }) => name).join(', ');
  return (
    <Touchable
      accessibilityLabel={isSelected ? `${attribute?.title}: ${names}` : attribute?.title}
      aria-haspopup="dialog"
      disabled={isEmpty}
      onPress={() => onPress(id)}
      style={[styles.chip, isSelected && styles.selected]}
      testID="attribute-chip"
    >
      <Text
        numberOfLines={1}
        style={[styles.text, isSelected && styles.selectedText, isEmpty && styles.empty]}
      >
        {selected.length === 1 ? selected[0].name : attribute?.title}
      </Text>
      {selected.length > 1 && (
        <View style={styles.count}>
          <Text style={styles.number}>{selected.length}</Text>
        </View>
      )}
      {!isEmpty && (
        <ChevronDown
          color={colors.primaryBlue}
          size={calcWidth(16)}
          strokeWidth={2.5}
          style={styles.arrow}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(6),
    maxWidth: calcWidth(220),
    minHeight: calcHeight(36),
    paddingHorizontal: calcWidth(12),
    borderRadius: radii.pill,
    backgroundColor: colors.textInput,
  },
  selected: { backgroundColor: colors.lightBlue },
  text: { flexShrink: 1, color: tones.secondaryText, fontSize: fontSizes.s14 },
  selectedText: { color: colors.text, fontFamily: fontFamilies.GilroyBold },
  empty: { color: colors.lightGray8 },
  arrow: { flexShrink: 0 },
  count: {
    minWidth: calcWidth(18),
    height: calcWidth(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  number: { color: colors.white, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s11 },
});
