import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  displayModeSelector,
  sortBySelector,
  sortDirectionSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { setSortBy } from '@/data/stats/attributes/attributesSlice';
import { type EAnalyticsScreenTabs, ESortingDirection } from '@/data/stats/statsRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones, colors, radii } from '@/ui/theme/theme';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { useAnalyticsTabs } from '../analytics_tabs/useAnalyticsTabs';
import { getCellWidth } from '../breakdown/cellWidth';

const { ASC, DESC } = ESortingDirection;

/** Head the columns of a breakdown, and sort by them. */
export function AttributesSorting({ tab }: { tab: EAnalyticsScreenTabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const metrics = useAnalyticsTabs(tab);
  const sortBy = useSelector(sortBySelector(tab));
  const sortDirection = useSelector(sortDirectionSelector(tab));
  const width = getCellWidth(tab, useSelector(displayModeSelector));

  const isAlone = tab !== 'overview';
  return metrics.map(metric => {
    const { Icon, texts } = statsTabs[metric];
    const isCurrent = metric === sortBy;
    const isAscending = isCurrent && sortDirection === ASC;
    const next = isCurrent && !isAscending ? ASC : DESC;
    return (
      <Touchable
        key={metric}
        accessibilityLabel={t(`analytics.sort.${metric}`)}
        aria-pressed={isCurrent}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() =>
          dispatch(setSortBy({ currentTab: tab, sortBy: metric, sortDirection: next }))
        }
        style={isAlone ? styles.alone : [styles.button, { width }]}
        testID={`sort-${metric}`}
      >
        <View style={styles.line}>
          <Icon size={calcWidth(20)} />
          {isCurrent && (
            <View style={isAscending && styles.up}>
              <ChevronDown color={colors.primaryBlue} size={14} strokeWidth={3} />
            </View>
          )}
        </View>
        <Text
          numberOfLines={1}
          style={[styles.name, isCurrent && styles.current, isAlone && styles.large]}
        >
          {t(`analytics.${texts}.title`)}
        </Text>
      </Touchable>
    );
  });
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1,
    height: calcWidth(48),
    borderRadius: radii.small,
  },
  // Beside each other where there is room.
  alone: {
    flexDirection: 'row-reverse',
    alignItems: 'center',
    gap: 6,
    height: calcWidth(44),
    borderRadius: radii.small,
  },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { color: tones.secondaryText, fontSize: fontSizes.s11 },
  current: { color: colors.text, fontFamily: fontFamilies.GilroyMedium },
  large: { fontSize: fontSizes.s13 },
  up: { transform: [{ rotate: '180deg' }] },
});
