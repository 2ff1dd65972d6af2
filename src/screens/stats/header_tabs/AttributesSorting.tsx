import ChevronDown from 'lucide-react-native/icons/chevron-down';
import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  displayModeSelector,
  sortBySelector,
  sortDirectionSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { setSortBy } from '@/data/stats/attributes/attributesSlice';
import {
  type EAnalyticsScreenTabs,
  ESortByType,
  ESortingDirection,
} from '@/data/stats/statsRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { getCellWidth } from '../breakdown/cellWidth';
import { useShownMetrics } from '../analytics_tabs/useShownMetrics';
import { AnswersIcon, CommentsIcon, type StatsIconProps, ViewsIcon } from '../StatsIcons';

const icons: Record<ESortByType, ComponentType<StatsIconProps>> = {
  views: ViewsIcon,
  answers: AnswersIcon,
  comments: CommentsIcon,
};

const { ASC, DESC } = ESortingDirection;

/** Head the columns of a breakdown, and sort by them. */
export function AttributesSorting({ tab }: { tab: EAnalyticsScreenTabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const metrics = useShownMetrics(tab);
  const sortBy = useSelector(sortBySelector(tab));
  const sortDirection = useSelector(sortDirectionSelector(tab));
  const width = getCellWidth(tab, useSelector(displayModeSelector));

  return metrics.map(metric => {
    const Icon = icons[metric];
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
        style={[styles.button, { width }]}
        testID={`sort-${metric}`}
      >
        <Icon size={calcWidth(20)} />
        <View style={[styles.arrow, isAscending && styles.up, !isCurrent && styles.unseen]}>
          <ChevronDown color={colors.primaryBlue} size={14} strokeWidth={3} />
        </View>
      </Touchable>
    );
  });
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    height: calcWidth(44),
    borderRadius: radii.small,
  },
  arrow: { marginTop: -1 },
  up: { transform: [{ rotate: '180deg' }] },
  unseen: { opacity: 0 },
});
