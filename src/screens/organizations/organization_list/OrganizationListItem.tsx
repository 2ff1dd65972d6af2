import Check from 'lucide-react-native/icons/check';
import { useState, type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useTranslation } from 'react-i18next';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { isWeb } from '@/platform/os';
import { WorkspaceIcon } from '@/shared/side_menu/WorkspaceIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { RoundButton } from '@/ui/buttons/RoundButton';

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

interface SettingsButtonProps {
  /** The pointer is over its entry. */
  isFocused: boolean;
  isOpen: boolean;
  organization: OrganizationRecord;
  onPress: (button: RefObject<View | null>) => void;
}

/** Opens the menu of an organization. */
function SettingsButton({ isFocused, isOpen, organization, onPress }: SettingsButtonProps) {
  const { t } = useTranslation();
  const button = useRef<View>(null);
  return (
    <RoundButton
      ref={button}
      label={t('organizationMenu.settings', { name: organization.name })}
      aria-expanded={isOpen}
      aria-haspopup="menu"
      onPress={() => onPress(button)}
      style={[styles.button, isWeb && !isFocused && styles.flat, isOpen && styles.pressed]}
    >
      <Ellipsis size={calcWidth(18)} color={colors.gray19} />
    </RoundButton>
  );
}

const SIZE = calcWidth(32);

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
  },
  active: { color: colors.primaryBlue },
  button: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  flat: { backgroundColor: 'transparent', boxShadow: 'none' },
  pressed: { backgroundColor: colors.lightGray1, boxShadow: 'none' },
});
