import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { APP_STORE_URL, PLAY_STORE_URL, ANY_STORE_URL } from '@/core/environment/environment';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { getQrModules } from './qrCode';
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

/** What a phone's camera opens the right store with. */
function AppQrCode() {
  const { t } = useTranslation();
  const label = t('drawerNavigator.store.line2');
  const [modules] = useState(() => getQrModules(ANY_STORE_URL));
  const dark = modules
    .flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])))
    .join('');
  return (
    <Svg
      accessibilityRole="image"
      accessibilityLabel={label}
      width={60}
      height={60}
      viewBox={`0 0 ${modules.length} ${modules.length}`}
    >
      <Path d={dark} fill={colors.text} />
    </Svg>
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
