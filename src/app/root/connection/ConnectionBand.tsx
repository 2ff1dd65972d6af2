import WifiOff from 'lucide-react-native/icons/wifi-off';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The coloured band of both notices, across the top of the screen. */
export function ConnectionBand({ title, style, children }: Props) {
  return (
    <View accessibilityRole="alert" style={[styles.band, style]}>
      <WifiOff size={24} color={colors.white} />
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(6),
    paddingHorizontal: calcWidth(24),
    // Opaque: the screen's own texts would show through the notice.
    backgroundColor: colors.pinkDark,
  },
  title: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
});
