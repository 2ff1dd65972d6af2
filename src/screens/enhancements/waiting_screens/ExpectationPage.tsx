import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  picture: ReactNode;
  title?: string;
  text?: ReactNode;
  /** What else there is to tell. */
  children?: ReactNode;
  /** The way on, at the lower edge. */
  footer: ReactNode;
}

/** The frame of all waiting screens, which have no header. */
export function ExpectationPage({ picture, title, text, children, footer }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + calcHeight(24), paddingBottom: bottom + calcHeight(24) },
      ]}
    >
      <View style={styles.middle}>
        {picture}
        {title && (
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        )}
        {text && <Text style={expectationText}>{text}</Text>}
        {children}
      </View>
      <View style={styles.footer}>{footer}</View>
    </ScrollView>
  );
}

export const expectationText = {
  marginTop: calcHeight(10),
  color: tones.secondaryText,
  fontSize: fontSizes.s16,
  lineHeight: 1.45 * fontSizes.s16,
  textAlign: 'center',
} as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: calcWidth(24) },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: calcWidth(420),
  },
  title: {
    marginTop: calcHeight(24),
    color: colors.text,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s22,
    lineHeight: 1.3 * fontSizes.s22,
    textAlign: 'center',
  },
  footer: { alignItems: 'center', gap: 12, marginTop: calcHeight(32) },
});
