import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  picture: ReactNode;
  title: string;
  text?: string;
  /** The way out; without it, the way home. */
  headerLeft?: () => ReactElement;
  /** What there is to do. */
  children?: ReactNode;
}

/** A screen that has nothing but a message, such as that something is on its way, or isn't there. */
export const MessagePage = ({ picture, title, text, headerLeft, children }: Props) => (
  <View style={styles.screen}>
    <Header headerLeft={headerLeft ?? (() => <HomeButton />)} />
    <View style={styles.middle}>
      {picture}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {!!text && <Text style={styles.text}>{text}</Text>}
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    paddingBottom: calcHeight(80),
    paddingHorizontal: calcWidth(24),
  },
  title: {
    maxWidth: calcWidth(320),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.35 * fontSizes.s18,
    textAlign: 'center',
  },
  text: {
    maxWidth: calcWidth(320),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
});
