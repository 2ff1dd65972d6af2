import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

/** Text in the look of cards, menus and lists. */
export function CustomText({ upperCase, style, ...props }: TextProps & { upperCase?: boolean }) {
  return <Text style={[styles.text, upperCase && styles.upperCase, style]} {...props} />;
}

const styles = StyleSheet.create({
  text: {
    color: colors.darkPrimary,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
  upperCase: { textTransform: 'uppercase' },
});
