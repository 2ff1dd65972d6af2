import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { sortDirectionSelector, sortFieldSelector } from '@/data/content/feed/feedSelectors';
import { setSortDirection, setSortField } from '@/data/content/feed/feedSlice';
import { Choice, choiceStyles } from '../panels/Choice';
import { sortOptions } from './sortOptions';
import { useFilterChoice } from './useFilterChoice';

export function FeedSortingPanel() {
  const { t } = useTranslation();
  const choose = useFilterChoice();
  const sortField = useSelector(sortFieldSelector);
  const sortDirection = useSelector(sortDirectionSelector);
  return (
    <View accessibilityRole="radiogroup" style={choiceStyles.list}>
      {sortOptions.map(({ label, field, direction }) => {
        const isActive = field === sortField && direction === sortDirection;
        const change = {
          event: 'set_feed_sorting',
          from: `${sortField}_${sortDirection}`,
          to: `${field}_${direction}`,
          actions: [setSortField(field), setSortDirection(direction)],
        };
        return (
          <Choice
            key={label}
            isActive={isActive}
            onPress={() => choose(isActive ? null : change)}
            text={t(`filterPannel.${label}`)}
          />
        );
      })}
    </View>
  );
}
