import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activePanelSelector, EPanel, setActivePanel } from '@/core/home_state/homeScreenSlice';
import {
  creatorIdsSelector,
  creatorsLabelSelector,
  isHasUserContentSelector,
  sortDirectionSelector,
  sortFieldSelector,
  typesSelector,
} from '@/data/content/feed/feedSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import type { DataSet } from '../../../../types/data_set';
import { feedObjectTypeOptions, getFeedObjectTypeKey } from './feedObjectTypeOptions';
import { sortOptions } from './sortOptions';

const sortingType = { cy: 'sorting-stye-button' };

/** Names how the feed is sorted and filtered, and leads to the choices. */
export function FeedControls() {
  const { t } = useTranslation();
  const field = useSelector(sortFieldSelector);
  const direction = useSelector(sortDirectionSelector);
  const typeKey = getFeedObjectTypeKey(useSelector(typesSelector));
  const creatorIds = useSelector(creatorIdsSelector);
  const creatorsLabel = useSelector(creatorsLabelSelector);

  const sorting = sortOptions.find(
    option => option.field === field && option.direction === direction,
  );
  const type = feedObjectTypeOptions.find(({ key }) => key === typeKey);
  const hasContent = useSelector(isHasUserContentSelector);
  const isFiltered = creatorIds !== null || type !== feedObjectTypeOptions[0];
  return (
    <View style={[styles.bar, !hasContent && !isFiltered && styles.idle]}>
      <Control
        event="open_feed_sorting_panel"
        hint={t('filterPannel.sorting')}
        isSet={Boolean(sorting) && sorting !== sortOptions[0]}
        panel={EPanel.FEED_SORTING}
        text={t(`filterPannel.${(sorting ?? sortOptions[0]).label}`)}
      />
      <Control
        dataSet={sortingType}
        event="open_feed_object_types_panel"
        hint={t('filterPannel.type')}
        isSet={Boolean(type) && type !== feedObjectTypeOptions[0]}
        panel={EPanel.FEED_OBJECT_TYPE}
        text={t(`filterPannel.${(type ?? feedObjectTypeOptions[0]).label}`)}
      />
      <Control
        event="open_creators_panel"
        hint={t('filterPannel.creators')}
        isName
        isSet={creatorIds !== null}
        panel={EPanel.CREATORS}
        text={creatorsLabel ?? t('filterPannel.all')}
      />
    </View>
  );
}

interface ControlProps {
  /** Not what it is at first. */
  isSet: boolean;
  /** Names can be long: they are cut before the other controls' words. */
  isName?: boolean;
  event: string;
  hint: string;
  panel: EPanel;
  text: string;
  dataSet?: DataSet;
}

function Control({ isSet, isName = false, event, hint, panel, text, dataSet }: ControlProps) {
  const dispatch = useDispatch();
  const isOpen = useSelector(activePanelSelector) === panel;
  const press = () => {
    dispatch(trackEvent({ event }));
    dispatch(setActivePanel(panel));
  };
  return (
    <Touchable
      accessibilityLabel={`${hint}: ${text}`}
      aria-expanded={isOpen}
      dataSet={dataSet}
      hitSlop={6}
      onPress={press}
      style={[styles.control, isName && styles.name, isSet && styles.set]}
    >
      <Text numberOfLines={1} style={[styles.text, isSet && styles.setText, isOpen && styles.open]}>
        {text}
      </Text>
      <View style={styles.arrow}>
        <ChevronDown color={colors.text} size={calcWidth(18)} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'space-evenly',
    width: '100%',
    maxWidth: 420,
    gap: 4,
    paddingHorizontal: calcWidth(8),
    // Room for the ring of the keyboard's focus.
    paddingVertical: 4,
  },
  // There is nothing to sort yet.
  idle: { opacity: 0.4, pointerEvents: 'none' },
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: calcWidth(4),
    height: 32,
    paddingHorizontal: calcWidth(8),
    borderRadius: 8,
  },
  // All of it: already a fraction of a point would cut the other words.
  name: { flexShrink: 1_000_000, minWidth: calcWidth(80) },
  arrow: { flexShrink: 0 },
  text: { flexShrink: 1, fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s14 },
  set: { backgroundColor: colors.lightBlue },
  setText: { color: colors.primaryBlue },
  open: { fontFamily: fontFamilies.ArimoBold },
});
