import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { APP_STORE_URL, PLAY_STORE_URL, ANY_STORE_URL } from '@/core/environment/environment';
import { ExternalLink } from '@/ui/form/ExternalLink';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { getQrModules } from './qrCode';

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

const APPLE = [
  'M12 8.2c1.3-.9 2.8-1.3 4.2-1.1 1.6.2 2.8 1.1 3.6 2.4a3.7 3.7 0 0 0 .4 5.9c-.8 3-2.9 5.6-4.9 5.6-1.2 0-2-.6-3.3-.6s-2.2.6-3.4.6c-2.5 0-5-4.2-5.1-8.1-.1-3 1.5-5.4 4.3-5.8 1.4-.2 2.9.2 4.2 1.1z',
  'M12.2 6.3c-.2-2.1 1.4-3.9 3.5-4.1.2 2.2-1.4 4-3.5 4.1z',
];
const GOOGLE = [
  'M5 3.4v17.2c0 .8.9 1.3 1.6.9l14-8.6c.7-.4.7-1.4 0-1.8l-14-8.6C5.9 2.1 5 2.6 5 3.4z',
];

// Both names are the same in every language.
const stores = {
  apple: { name: 'App Store', drawing: APPLE },
  google: { name: 'Google Play', drawing: GOOGLE },
};

/** Opens the app's page in a store. */
function StoreBadge({ store, url }: { store: keyof typeof stores; url: string }) {
  const { name, drawing } = stores[store];
  return (
    <ExternalLink accessibilityLabel={name} url={url} style={styles.badge}>
      <Svg width={16} height={16} viewBox="0 0 24 24" fill={colors.white}>
        {drawing.map(path => (
          <Path key={path} d={path} />
        ))}
      </Svg>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </ExternalLink>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 16, paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamilies.ArimoBold, fontSize: fontSizes.s14 },
  text: { color: colors.gray19, fontSize: fontSizes.s12, lineHeight: 1.4 * fontSizes.s12 },
  divider: { backgroundColor: colors.lightGray1 },
  badge: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 32,
    borderRadius: 8,
    backgroundColor: colors.text,
  },
  name: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s12 },
});
