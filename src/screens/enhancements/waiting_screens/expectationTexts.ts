import { StyleSheet } from 'react-native';
import { calcHeight } from '@/ui/scaling/scaling';
import { fontFamilies, fontSizes, tones, colors } from '@/ui/theme/theme';

export const textStyles = StyleSheet.create({
  title: {
    marginTop: calcHeight(24),
    color: colors.text,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s22,
    lineHeight: 1.3 * fontSizes.s22,
    textAlign: 'center',
  },
  description: {
    marginTop: calcHeight(10),
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: 1.45 * fontSizes.s16,
    textAlign: 'center',
  },
  bold: { color: colors.text, fontFamily: fontFamilies.GilroyMedium },
});
