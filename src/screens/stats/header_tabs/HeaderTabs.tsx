import ChartPie from 'lucide-react-native/icons/chart-pie';
import Users from 'lucide-react-native/icons/users';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { setCurrentList } from '@/data/stats/lists/analyticsSlice';
import { organizationAttributesSelector } from '@/data/stats/attributes/attributesSelectors';
import { type EAnalyticsScreenTabs, ECurrentList } from '@/data/stats/statsRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { statsScreenNames } from '../analytics_tabs/statsScreenNames';
import { CommentsButton } from './CommentsButton';

interface Props {
  tab: EAnalyticsScreenTabs;
  currentList: ECurrentList;
  /** No attribute has anything to show. */
  disableAttributes?: boolean;
  /** At the far end: how the list below is sorted, or narrowed. */
  children?: ReactNode;
  /** Something has scrolled away under the strip. */
  isShowBottomDivider: boolean;
}

/** Above the lists of a tab: numbers by attribute, or the people behind them. */
export function HeaderTabs({
  tab,
  currentList,
  disableAttributes = false,
  children,
  isShowBottomDivider,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasAttributes = Boolean(useSelector(organizationAttributesSelector)?.length);
  const isComments = tab === 'comments';
  const { attributes: attributesScreen, list: listScreen } = statsScreenNames[tab];

  const showPeople = () => {
    if (currentList === ECurrentList.USERS) return;
    dispatch(log({ event: 'HeaderTabs.handlePressPeople', data: { listScreen } }));
    dispatch(setCurrentList(ECurrentList.USERS));
  };
  const showAttributes = () => {
    if (currentList === ECurrentList.ATTRIBUTES) return;
    dispatch(log({ event: 'HeaderTabs.handlePressAnalytics', data: { attributesScreen } }));
    dispatch(setCurrentList(ECurrentList.ATTRIBUTES));
  };
  const renderButton = (list: ECurrentList, Icon: typeof Users, onPress: () => void) => {
    const isCurrent = currentList === list;
    const isDisabled = disableAttributes && list === ECurrentList.ATTRIBUTES;
    return (
      <Touchable
        accessibilityLabel={t(`analytics.header.${list}`)}
        aria-pressed={isCurrent}
        disabled={isDisabled}
        onPress={onPress}
        style={[styles.button, isCurrent && styles.current]}
        testID={`stats-${list}`}
      >
        <Icon
          color={isDisabled ? colors.gray17 : isCurrent ? colors.primaryBlue : colors.gray19}
          size={calcWidth(20)}
          strokeWidth={2}
        />
      </Touchable>
    );
  };

  return (
    <View style={[styles.strip, isShowBottomDivider && styles.divided]}>
      <View style={styles.group}>
        {hasAttributes && renderButton(ECurrentList.ATTRIBUTES, ChartPie, showAttributes)}
        {(hasAttributes || isComments) && renderButton(ECurrentList.USERS, Users, showPeople)}
        {isComments && <CommentsButton />}
      </View>
      <View style={styles.end}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: calcWidth(52),
    paddingHorizontal: calcWidth(16),
    borderBottomWidth: 1,
    borderBottomColor: colors.white,
    backgroundColor: colors.white,
  },
  divided: { borderBottomColor: colors.overviewDivider },
  group: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  end: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  button: {
    width: calcWidth(40),
    height: calcWidth(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
  },
  current: { backgroundColor: colors.lightBlue },
});
