import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

/** Announces what is being tried out; it can't be pressed yet. */
export function AiButton() {
  const { t } = useTranslation();
  return (
    <View dataSet={{ 'intercom-target': 'ai-video-button' }} style={styles.pill}>
      <Text numberOfLines={1} style={styles.text}>
        {t('drawerNavigator.aiButton')}
      </Text>
      <Text style={styles.tag}>Alpha</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 45,
    marginTop: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: 23,
  },
  text: {
    flexShrink: 1,
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
  tag: {
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 6,
    backgroundColor: colors.text,
    color: colors.white,
    fontSize: fontSizes.s10,
  },
});
