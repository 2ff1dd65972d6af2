import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  activeOrganizationSelector,
  isContentCreatorSelector,
} from '@/data/accounts/auth/authSelectors';
import { isHasUserContentSelector } from '@/data/content/feed/feedSelectors';
import {
  activePanelSelector,
  EPanel,
  homeTabsActiveTabSelector,
  Tabs,
  togglePanel,
} from '@/core/home_state/homeScreenSlice';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

/** Names what the tab shows: the organization's own content, or ideas from elsewhere. */
export function HomeTitle() {
  const { t } = useTranslation();
  const activeTab = useSelector(homeTabsActiveTabSelector);
  const { name } = useSelector(activeOrganizationSelector);
  // Who has made nothing yet lands on the ideas.
  const hasContent = useSelector(isHasUserContentSelector);
  const isCreator = useSelector(isContentCreatorSelector);
  const isFirst = isCreator && !hasContent;
  if (activeTab === Tabs.EXPLORE) {
    return <Title text={t(isFirst ? 'feedList.createFirst' : 'homeScreen.exploreHeaderMobile')} />;
  }
  // Who belongs to no organization has nothing to switch.
  return isWeb || !name ? <Title text={name} /> : <OrganizationSwitch name={name} />;
}

const Title = ({ text }: { text?: string }) => (
  <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
    {text}
  </Text>
);

function OrganizationSwitch({ name }: { name: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isOpen = useSelector(activePanelSelector) === EPanel.ORGANIZATIONS;
  return (
    <Touchable
      accessibilityHint={t('homeScreen.switchOrganization')}
      aria-expanded={isOpen}
      hitSlop={8}
      onPress={() => dispatch(togglePanel(EPanel.ORGANIZATIONS))}
      style={styles.switch}
    >
      <Title text={name} />
      <View style={isOpen && styles.turned}>
        <ChevronDown size={calcWidth(18)} color={colors.primaryBlue} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: isWeb ? fontSizes.s17 : fontSizes.s15,
    textAlign: 'center',
  },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: calcWidth(4),
    borderRadius: 8,
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
