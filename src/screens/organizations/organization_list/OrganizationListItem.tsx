import Check from 'lucide-react-native/icons/check';
import { useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { isWeb } from '@/platform/os';
import { WorkspaceIcon } from '@/shared/side_menu/WorkspaceIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { SettingsButton } from './SettingsButton';

interface Props {
  isActive: boolean;
  isMenuOpen: boolean;
  organization: OrganizationRecord;
  onPress: () => void;
  onPressSettings: (button: RefObject<View | null>) => void;
}

export function OrganizationListItem({
  isActive,
  isMenuOpen,
  organization,
  onPress,
  onPressSettings,
}: Props) {
  const [isFocused, setIsFocused] = useState(false);
  const { name, brand_share } = organization;
  return (
    <View
      onPointerEnter={isWeb ? () => setIsFocused(true) : undefined}
      onPointerLeave={isWeb ? () => setIsFocused(false) : undefined}
      style={[styles.item, isFocused && styles.focused]}
    >
      <Touchable aria-current={isActive} onPress={onPress} style={styles.choice}>
        <View style={styles.logo}>
          {brand_share ? (
            <View style={styles.picture}>
              <Picture fit="contain" uri={brand_share} />
            </View>
          ) : (
            <WorkspaceIcon width={LOGO} height={LOGO} />
          )}
          {isActive && (
            <View style={styles.mark}>
              <Check size={calcWidth(10)} color={colors.white} strokeWidth={4} />
            </View>
          )}
        </View>
        <Text numberOfLines={4} style={[styles.name, isActive && !isWeb && styles.active]}>
          {name}
        </Text>
      </Touchable>
      <SettingsButton
        isFocused={isFocused}
        isOpen={isMenuOpen}
        organization={organization}
        onPress={onPressSettings}
      />
    </View>
  );
}

const LOGO = calcWidth(32);

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', paddingEnd: calcWidth(4), borderRadius: 12 },
  focused: { backgroundColor: colors.lightGray24 },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    minHeight: calcWidth(56),
    paddingStart: calcWidth(8),
    paddingEnd: calcWidth(4),
    borderRadius: 12,
  },
  logo: { width: LOGO, height: LOGO },
  picture: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  mark: {
    position: 'absolute',
    end: -5,
    bottom: -5,
    padding: 2,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: 12,
    backgroundColor: colors.primaryBlue,
  },
  name: {
    flex: 1,
    color: colors.gray19,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
  active: { color: colors.primaryBlue },
});
