import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

/** Stands where statistics could not be loaded. */
export function Error({ onRefresh }: { onRefresh: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.card} testID="stats-error">
      <Text role="alert" style={styles.text}>
        {t('common.somethingWentWrong')}
      </Text>
      <Touchable onPress={onRefresh} style={styles.button}>
        <Text style={styles.link}>{t('common.refresh')}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: calcHeight(4),
    paddingVertical: calcHeight(24),
    paddingHorizontal: calcWidth(24),
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
  button: { padding: 10, borderRadius: radii.small },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
});
