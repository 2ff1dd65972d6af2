import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { APP_STORE_URL, PLAY_STORE_URL } from '@/core/environment/environment';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { AppQrCode } from './AppQrCode';
import { StoreBadge } from './StoreBadge';

/** The ways to the phone app. */
export function AppLinks() {
  const { t } = useTranslation();
  return (
    <>
      <View dataSet={{ 'intercom-target': 'download-app' }} style={styles.block}>
        <View style={styles.line}>
          <View style={styles.texts}>
            <Text style={styles.title}>{t('drawerNavigator.store.line1')}</Text>
            <Text style={styles.text}>{t('drawerNavigator.store.line2')}</Text>
          </View>
          <AppQrCode />
        </View>
        <View style={styles.line}>
          <StoreBadge store="apple" url={APP_STORE_URL} />
          <StoreBadge store="google" url={PLAY_STORE_URL} />
        </View>
      </View>
      <Divider style={styles.divider} />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamilies.ArimoBold, fontSize: fontSizes.s14 },
  text: { color: colors.gray19, fontSize: fontSizes.s12, lineHeight: 1.4 * fontSizes.s12 },
  divider: { backgroundColor: colors.lightGray1 },
});
