import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  icon?: ReactNode;
  title: string;
  children?: ReactNode;
  /** Of the last attempt. */
  error: string | null;
}

/** What the dialogs about an organization have in common. */
export function DialogBody({ icon, title, children, error }: Props) {
  return (
    <View style={styles.body}>
      {icon}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
      {!!error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    gap: calcHeight(16),
    paddingVertical: calcHeight(28),
    paddingHorizontal: calcWidth(24),
  },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.4 * fontSizes.s18,
    textAlign: 'center',
  },
  error: { color: tones.danger, textAlign: 'center' },
});
