import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';
import type { MenuProps } from './bottomPanelMenus';

export function LogoutMenu({
  imageSource,
  onLogout,
  onClose,
  onClosePanel,
}: MenuProps<'LogoutMenu'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.menu}>
      <Text style={styles.message}>{t('drawerNavigator.logoutModal.message')}</Text>
      <Image source={imageSource} style={styles.avatar} accessibilityIgnoresInvertColors />
      <GenericButton
        content={t('drawerNavigator.logout')}
        look="dangerous"
        onPress={() => onClosePanel(onLogout)}
        style={styles.button}
      />
      <GenericButton
        content={t('common.cancel')}
        look="quiet"
        onPress={() => onClosePanel(onClose)}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: {
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingTop: calcHeight(31),
    paddingBottom: calcHeight(24),
    paddingHorizontal: calcWidth(24),
  },
  message: { fontSize: fontSizes.s18, lineHeight: fontSizes.s18 * 1.39, textAlign: 'center' },
  avatar: {
    width: calcWidth(40),
    height: calcWidth(40),
    marginTop: calcHeight(20),
    marginBottom: calcHeight(8),
    borderRadius: radii.pill,
    backgroundColor: colors.lightGray7,
  },
  button: {
    width: calcWidth(isWeb ? 316 : 216),
    maxWidth: '100%',
    height: calcHeight(50),
    marginTop: calcHeight(14),
  },
});
