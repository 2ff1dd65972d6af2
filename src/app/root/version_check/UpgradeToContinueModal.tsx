import { useTranslation } from 'react-i18next';
import { Linking, StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { UpdateBadge } from './UpdateBadge';

/** Has no way out but the store: the server no longer speaks with this version. */
export function UpgradeToContinueModal({ storeUrl }: { storeUrl: string }) {
  const { t } = useTranslation();
  return (
    <Modal
      isVisible
      backdropOpacity={0.4}
      animationIn="zoomIn"
      accessibilityLabel={t('upgradeToContinueModal.title')}
    >
      <View style={styles.card}>
        <View style={styles.top}>
          <UpdateBadge size={calcWidth(70)} />
          <Text accessibilityRole="header" style={styles.title}>
            {t('upgradeToContinueModal.title')}
          </Text>
        </View>
        <Text style={styles.description}>{t('upgradeToContinueModal.description')}</Text>
        <GenericButton
          content={t('upgradeToContinueModal.update')}
          width={140}
          onPress={() => void Linking.openURL(storeUrl)}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: calcWidth(320),
    maxWidth: '90%',
    gap: calcHeight(20),
    paddingHorizontal: calcWidth(24),
    paddingVertical: calcHeight(32),
    borderRadius: 20,
    backgroundColor: colors.white,
  },
  top: { alignItems: 'center', gap: calcHeight(16) },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s20, textAlign: 'center' },
  description: {
    color: colors.gray11,
    fontSize: fontSizes.s15,
    lineHeight: fontSizes.s15 * 1.45,
    textAlign: 'center',
  },
});
