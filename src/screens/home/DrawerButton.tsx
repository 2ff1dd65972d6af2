import Menu from 'lucide-react-native/icons/menu';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { isWeb } from '@/platform/os';
import { toggleSideMenu } from '@/shared/side_menu/sideMenu';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { useHasColumn } from '@/shared/side_menu/useHasColumn';
import { colors } from '@/ui/theme/theme';

/** Opens the side menu, unless that is always there. */
export function DrawerButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasColumn = useHasColumn();

  const press = () => {
    if (!isWeb) dispatch(trackEvent({ event: 'opening_side_menu' }));
    toggleSideMenu();
  };

  if (hasColumn) return <View style={styles.space} />;
  return (
    <RoundButton label={t('homeScreen.menu')} onPress={press}>
      <Menu size={calcWidth(22)} color={colors.primaryBlue} />
    </RoundButton>
  );
}

const styles = StyleSheet.create({ space: { width: calcWidth(40), height: calcWidth(40) } });
