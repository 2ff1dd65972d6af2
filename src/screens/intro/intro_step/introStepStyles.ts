import { StyleSheet } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';

/** The same ground as the question and summary steps have. */
export const introStepStyles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(16),
  },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    lineHeight: 1.25 * fontSizes.s26,
    textAlign: 'center',
  },
  link: { marginTop: calcHeight(8), padding: 12 },
});
