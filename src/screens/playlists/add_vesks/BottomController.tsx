import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** As wide as the list above it at most. */
  maxWidth?: number;
  children: ReactNode;
}

/** The bar under a list: what was chosen at its start, the way on at its end. */
export function BottomController({ maxWidth = 960, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, !isWeb && { paddingBottom: bottom }]}>
      <View style={[styles.line, { maxWidth }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: calcHeight(99),
    alignItems: 'center',
    backgroundColor: colors.white,
    ...createShadow({ distance: 16, offset: [0, -4] }),
  },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: calcWidth(16),
    width: '100%',
    paddingHorizontal: calcWidth(22),
  },
});
