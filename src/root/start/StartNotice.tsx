import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  title: string;
  description: string;
  children: ReactNode;
}

/** What is said in place of the whole app. */
export const StartNotice = ({ title, description, children }: Props) => (
  <View accessibilityLiveRegion="polite" style={styles.notice} testID="start-notice">
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.description}>{description}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s20, textAlign: 'center' },
  description: {
    maxWidth: 320,
    marginBottom: 12,
    color: colors.darkGray2,
    fontSize: fontSizes.s16,
    lineHeight: 24,
    textAlign: 'center',
  },
});
