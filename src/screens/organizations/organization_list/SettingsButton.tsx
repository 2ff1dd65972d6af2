import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useRef, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type View } from 'react-native';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { isWeb } from '@/platform/os';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** The pointer is over its entry. */
  isFocused: boolean;
  isOpen: boolean;
  organization: OrganizationRecord;
  onPress: (button: RefObject<View | null>) => void;
}

/** Opens the menu of an organization. */
export function SettingsButton({ isFocused, isOpen, organization, onPress }: Props) {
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
  button: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  flat: { backgroundColor: 'transparent', boxShadow: 'none' },
  pressed: { backgroundColor: colors.lightGray1, boxShadow: 'none' },
});
