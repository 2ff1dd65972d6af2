import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  configSelector,
  isMobileStatsExplanationVideoWatchedSelector,
} from '@/core/activity/appActivitySelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { sharedWithFilterSelector } from '@/data/stats/attributes/attributesSelectors';
import {
  hasDistributionsSelector,
  isFilterTooltipShownSelector,
} from '@/data/stats/lists/analyticsSelectors';
import {
  setFilterBottomSheetOpen,
  setIsFilterTooltipShown,
} from '@/data/stats/lists/analyticsSlice';
import { isFirstTime } from '@/platform/storage/isFirstTime';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { circle, colors } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';

/** Device-storage key. */
const HINT_SHOWN = 'statsFilterHintShown';

/** The screen has come to rest by then. */
const TOOLTIP_DELAY_MS = 500;

/** Opens the filter menu; a dot tells that not everybody is counted. */
export function FilterMenu() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Both ways together are everybody whom the vesk was sent to: nothing that the user chose.
  const isFiltered = useSelector(sharedWithFilterSelector).length === 1;
  const tooltip = useRef<TooltipMethods>(null);

  // Something else may open over the screen, such as a message.
  const isFocused = useIsFocused();
  const hasDistributions = useSelector(hasDistributionsSelector);
  const isShown = useSelector(isFilterTooltipShownSelector);
  const isVideoWatched = useSelector(isMobileStatsExplanationVideoWatchedSelector);
  const hasVideo = Boolean(useSelector(configSelector)?.mobileStatsIntroVideo);
  const isTooltipDue = isFocused && hasDistributions && !isShown && (isVideoWatched || !hasVideo);
  useEffect(() => {
    if (!isTooltipDue) return;
    const timer = setTimeout(() => {
      dispatch(setIsFilterTooltipShown(true));
      isFirstTime(HINT_SHOWN)
        .then(isFirst => isFirst && tooltip.current?.show())
        .catch(error => dispatch(logError({ event: 'FilterMenu: error', error })));
    }, TOOLTIP_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isTooltipDue]);

  useEffect(() => {
    if (!isFocused) tooltip.current?.hide();
  }, [isFocused]);

  const open = () => {
    tooltip.current?.hide();
    dispatch(setFilterBottomSheetOpen(true));
  };
  return (
    <Tooltip
      showChildInTooltip
      withGradient
      backgroundColor={colors.transparentBlack}
      methodsRef={tooltip}
      placement="bottom"
      text={t('analytics.header.filterTooltip')}
    >
      <RoundButton label={t('analytics.header.filter')} onPress={open} testID="stats-filter">
        <SlidersHorizontal color={colors.primaryBlue} size={calcWidth(18)} />
        {isFiltered && <View style={styles.dot} />}
      </RoundButton>
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: calcWidth(3),
    end: calcWidth(3),
    ...circle(calcWidth(8)),
    backgroundColor: colors.primaryBlue,
  },
});
