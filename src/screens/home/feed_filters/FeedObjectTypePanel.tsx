import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { typesSelector } from '@/data/content/feed/feedSelectors';
import { setTypes } from '@/data/content/feed/feedSlice';
import { Choice, choiceStyles } from '../panels/Choice';
import { feedObjectTypeOptions, getFeedObjectTypeKey } from './feedObjectTypeOptions';
import { useFilterChoice } from './useFilterChoice';

const typeSelected = { cy: 'type-selected-button' };

export function FeedObjectTypePanel() {
  const { t } = useTranslation();
  const choose = useFilterChoice();
  const activeKey = getFeedObjectTypeKey(useSelector(typesSelector));
  return (
    <View accessibilityRole="radiogroup" style={choiceStyles.list}>
      {feedObjectTypeOptions.map(({ label, types, key }) => {
        const isActive = key === activeKey;
        const change = {
          event: 'set_feed_filter_type',
          from: activeKey,
          to: key,
          actions: [setTypes(types)],
        };
        return (
          <Choice
            key={label}
            dataSet={typeSelected}
            isActive={isActive}
            onPress={() => choose(isActive ? null : change)}
            text={t(`filterPannel.${label}`)}
          />
        );
      })}
    </View>
  );
}
