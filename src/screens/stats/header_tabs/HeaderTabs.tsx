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
import type { RootState } from '@/root/store/rootReducer';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { CommentsButton } from './CommentsButton';
import { HeaderButton } from './HeaderButton';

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
  const hasAttributes = useSelector((state: RootState) =>
    Boolean(organizationAttributesSelector(state)?.length),
  );
  const isComments = tab === 'comments';
  const { screens } = statsTabs[tab];

  const showPeople = () => {
    if (currentList === ECurrentList.USERS) return;
    const data = { listScreen: `${screens}List` };
    dispatch(log({ event: 'HeaderTabs.handlePressPeople', data }));
    dispatch(setCurrentList(ECurrentList.USERS));
  };
  const showAttributes = () => {
    if (currentList === ECurrentList.ATTRIBUTES) return;
    const data = { attributesScreen: `${screens}Attributes` };
    dispatch(log({ event: 'HeaderTabs.handlePressAnalytics', data }));
    dispatch(setCurrentList(ECurrentList.ATTRIBUTES));
  };
  return (
    <View style={[styles.strip, isShowBottomDivider && styles.divided]}>
      <View style={styles.group}>
        {hasAttributes && (
          <HeaderButton
            label={t(`analytics.header.${ECurrentList.ATTRIBUTES}`)}
            icon={ChartPie}
            isCurrent={currentList === ECurrentList.ATTRIBUTES}
            disabled={disableAttributes}
            onPress={showAttributes}
            testID={`stats-${ECurrentList.ATTRIBUTES}`}
          />
        )}
        {(hasAttributes || isComments) && (
          <HeaderButton
            label={t(`analytics.header.${ECurrentList.USERS}`)}
            icon={Users}
            isCurrent={currentList === ECurrentList.USERS}
            onPress={showPeople}
            testID={`stats-${ECurrentList.USERS}`}
          />
        )}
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
});
