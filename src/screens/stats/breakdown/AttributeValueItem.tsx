import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type {
  AttributeValueRecord,
  DisplayMode,
  EAnalyticsScreenTabs,
} from '@/data/stats/statsRecords';
import { inBrowser } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { useAnalyticsTabs } from '../analytics_tabs/useAnalyticsTabs';
import { getCellWidth } from './cellWidth';
import { getCellText, getShare } from './getCellText';

interface Props {
  tab: EAnalyticsScreenTabs;
  item: Omit<AttributeValueRecord, 'id'>;
  displayMode: DisplayMode;
  isBoldTitle?: boolean;
}

/** One value of an attribute, with what its people did. */
export const AttributeValueItem = memo(function AttributeValueItem({
  tab,
  item,
  displayMode,
  isBoldTitle = false,
}: Props) {
  const { t } = useTranslation();
  const metrics = useAnalyticsTabs(tab);
  const isShort = tab === 'overview';
  const cells = metrics.flatMap(metric => {
    const text = getCellText(item, metric, { displayMode, isShort });
    return text === null ? [] : [{ metric, text }];
  });
  const spoken = cells
    .map(({ metric, text }) => `${t(`analytics.${statsTabs[metric].texts}.title`)} ${text}`)
    .join(', ');
  return (
    // To screen readers one line: numbers alone would lack their names.
    <View
      accessible
      accessibilityLabel={`${item.name}: ${spoken}`}
      role={inBrowser ? 'img' : undefined}
      style={styles.item}
      testID="stats-value"
    >
      <View style={styles.line}>
        <Text numberOfLines={2} style={[styles.name, isBoldTitle && styles.bold]}>
          {item.name}
        </Text>
        <View style={styles.cells}>
          {cells.map(({ metric, text }) => (
            <View
              key={metric}
              style={[
                styles.cell,
                isShort && styles.column,
                { width: getCellWidth(tab, displayMode) },
              ]}
            >
              <Text numberOfLines={1} style={styles.number}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {!isShort && metrics.length > 0 && (
        <View style={styles.track}>
          <View style={[styles.share, { width: `${getShare(item, metrics[0])}%` }]} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  item: { paddingVertical: calcHeight(9), paddingHorizontal: calcWidth(16) },
  // The numbers have a line of their own where they leave the name no room.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: calcHeight(24),
  },
  // Long words are cut, and move no number.
  name: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: calcWidth(84),
    minWidth: 0,
    paddingEnd: calcWidth(12),
    fontSize: fontSizes.s15,
  },
  cells: { flexDirection: 'row', marginStart: 'auto' },
  bold: { fontFamily: fontFamilies.GilroyBold },
  // A count that stands alone ends where its bar does.
  cell: { alignItems: 'flex-end' },
  column: { alignItems: 'center' },
  number: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  track: {
    height: 4,
    marginTop: calcHeight(4),
    borderRadius: radii.pill,
    backgroundColor: colors.lightGray7,
    overflow: 'hidden',
  },
  // An edge, not a ground: with forced colours browsers keep only those.
  share: { borderTopWidth: 4, borderColor: colors.lightPrimaryBlue },
});
