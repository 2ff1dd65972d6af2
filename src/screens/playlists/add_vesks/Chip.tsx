import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  children: ReactNode;
  bgColor?: string;
}

/** A number in a coloured pill. */
export const Chip = ({ children, bgColor = colors.greenChoose }: Props) => (
  <View style={[styles.chip, { backgroundColor: bgColor }]}>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: calcWidth(34),
    height: calcWidth(26),
    paddingHorizontal: calcWidth(8),
    borderRadius: 18,
  },
  text: { color: colors.black, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s18 },
});
