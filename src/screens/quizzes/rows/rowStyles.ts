import { StyleSheet } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** Of the cards that intro and questions share. */
export const rowStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    height: calcWidth(55),
    paddingStart: calcWidth(12),
    paddingEnd: calcWidth(4),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  name: {
    flex: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.25 * fontSizes.s15,
  },
});
