import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props extends ViewProps {
  icon?: ReactNode;
  title: string;
  description?: string;
}

/** Tells across the top of the screen what is wrong with the connection. */
export function NoticeBand({ icon, title, description, ...props }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={[styles.band, !!description && styles.tall, { paddingTop: top + SPACE }]}
      {...props}
    >
      {icon}
      <Text style={styles.title}>{title}</Text>
      {!!description && <Text style={styles.description}>{description}</Text>}
    </View>
  );
}

const SPACE = calcHeight(20);

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(8),
    paddingBottom: SPACE,
    paddingHorizontal: calcWidth(24),
    backgroundColor: tones.danger,
  },
  tall: { minHeight: isWeb ? undefined : calcHeight(152) },
  title: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  description: {
    color: colors.white,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
    textAlign: 'center',
  },
});
