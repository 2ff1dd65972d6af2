import ListFilter from 'lucide-react-native/icons/list-filter';
import Search from 'lucide-react-native/icons/search';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  title: string;
  selectedCount: number;
  /** Only the ticked values are listed. */
  isSelectedOnly: boolean;
  onSearch: () => void;
  onSelectedCountPress: () => void;
  onClear: () => void;
}

export function FilterPanelHeader({
  title,
  selectedCount,
  isSelectedOnly,
  onSearch,
  onSelectedCountPress,
  onClear,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.header}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {selectedCount > 0 && (
        <>
          <Touchable
            aria-pressed={isSelectedOnly}
            onPress={onSelectedCountPress}
            style={[styles.button, isSelectedOnly && styles.pressed]}
          >
            <ListFilter color={colors.primaryBlue} size={calcWidth(16)} />
            <Text style={styles.link}>
              {t('analytics.attributes.filterPanel.selected', { selectedNumber: selectedCount })}
            </Text>
          </Touchable>
          <LinkButton
            fontSize={fontSizes.s14}
            label={t('analytics.attributes.filterPanel.clear')}
            onPress={onClear}
          />
        </>
      )}
      <Touchable
        accessibilityLabel={t('analytics.attributes.filterPanel.search')}
        onPress={onSearch}
        style={styles.button}
        testID="search-values"
      >
        <Search color={colors.text} size={calcWidth(20)} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(4),
    minHeight: calcHeight(60),
    paddingStart: calcWidth(25),
    paddingEnd: calcWidth(17),
    borderBottomWidth: 1,
    borderBottomColor: colors.overviewDivider,
  },
  title: { flex: 1, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s17 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: calcHeight(36),
    paddingHorizontal: calcWidth(8),
    borderRadius: radii.small,
  },
  pressed: { backgroundColor: colors.lightBlue },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
});
