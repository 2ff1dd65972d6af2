import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { IntroProcessingAnimation } from './IntroProcessingAnimation';

/** Lies over the large cover of a vesk whose video can't be watched yet. */
export function VideoInWork() {
  const { t } = useTranslation();
  return (
    <View style={styles.veil}>
      <IntroProcessingAnimation />
      <Text style={styles.text}>{t('enhancements.processingVeskCreation')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: calcWidth(24),
    backgroundColor: tones.stage,
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
});
