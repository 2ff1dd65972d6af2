import Compass from 'lucide-react-native/icons/compass';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  EPanel,
  homeTabsActiveTabSelector,
  setActivePanel,
  setHomeActiveTab,
  Tabs,
  togglePanel,
} from '@/core/home_state/homeScreenSlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { tapLightly } from '@/platform/haptics/tapLightly';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { listPlaces } from '../listPlaces';
import { PlusButton } from './PlusButton';
import { TabBarShape } from './TabBarShape';
import { useTabBarHeight } from './useTabBarHeight';

/** Phones only: both tabs of the home, and between them the way to something new. */
export function HomeTabBar() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const height = useTabBarHeight();
  const activeTab = useSelector(homeTabsActiveTabSelector);
  const logo = useSelector(activeOrganizationSelector).brand_share;

  const choose = (tab: keyof typeof Tabs) => () => {
    dispatch(setActivePanel(null));
    if (activeTab === Tabs[tab]) listPlaces[activeTab].scrollUp();
    dispatch(setHomeActiveTab(Tabs[tab]));
    dispatch(trackEvent({ event: 'home_screen_tab', props: { tab } }));
  };
  const switchOrganization = () => {
    tapLightly();
    dispatch(togglePanel(EPanel.ORGANIZATIONS));
  };

  return (
    <View style={[styles.bar, { height }]}>
      <TabBarShape height={height} />
      <View accessibilityRole="tablist" style={styles.tabs}>
        <TabButton
          icon={isActive => <TabIcon Icon={Compass} isActive={isActive} />}
          isActive={activeTab === Tabs.EXPLORE}
          onPress={choose('EXPLORE')}
          text={t('homeScreen.explore')}
        />
        <TabButton
          icon={isActive =>
            logo ? (
              <View style={[styles.logo, isActive && styles.activeLogo]}>
                <Picture fit="contain" uri={logo} />
              </View>
            ) : (
              <TabIcon Icon={LayoutGrid} isActive={isActive} />
            )
          }
          isActive={activeTab === Tabs.FEED}
          onLongPress={switchOrganization}
          onPress={choose('FEED')}
          text={t('homeScreen.myFeed')}
        />
      </View>
      <PlusButton />
    </View>
  );
}

interface Props {
  icon: (isActive: boolean) => ReactElement;
  text: string;
  isActive: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

function TabButton({ icon, text, isActive, onPress, onLongPress }: Props) {
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      onLongPress={onLongPress}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={styles.icon}>{icon(isActive)}</View>
      <Text numberOfLines={1} style={[styles.text, isActive && styles.active]}>
        {text}
      </Text>
    </Touchable>
  );
}

const TabIcon = ({ Icon, isActive }: { Icon: typeof Compass; isActive: boolean }) => (
  <Icon
    color={isActive ? colors.primaryBlue : colors.gray19}
    fill={isActive ? colors.lightBlue : 'none'}
    size={calcWidth(26)}
    strokeWidth={isActive ? 2 : 1.7}
  />
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, start: 0, end: 0, zIndex: 1 },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: calcHeight(4),
    paddingTop: calcHeight(6),
    paddingHorizontal: calcWidth(16),
    outlineOffset: -4,
    borderRadius: 12,
  },
  icon: { height: calcWidth(30), justifyContent: 'center' },
  text: {
    color: colors.gray19,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s11,
  },
  active: { color: colors.primaryBlue },
  // The button of new things stands between the two.
  tabs: { flexDirection: 'row', gap: calcWidth(76) },
  logo: {
    width: calcWidth(30),
    height: calcWidth(30),
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: calcWidth(15),
    overflow: 'hidden',
  },
  activeLogo: { borderColor: colors.primaryBlue },
});
