import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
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

interface ButtonProps {
  text: string;
  /** The way out that isn't meant first. */
  isQuiet?: boolean;
  onPress: () => void;
}

export const NoticeButton = ({ text, isQuiet = false, onPress }: ButtonProps) => (
  <GenericButton content={text} onPress={onPress} width={200} look={isQuiet ? 'quiet' : 'filled'} />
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
