import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { getGridInset } from '@/shared/cards/grid/gridLayout';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { createShadow } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** Of the column above it; without one it stands in line with a grid of cards. */
  maxWidth?: number;
  children: ReactNode;
}

/** The bar under a list: what was chosen at its start, the way on at its end. */
export function BottomController({ maxWidth, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const gridInset = getGridInset(useContentWidth());
  return (
    <View style={[styles.bar, !isWeb && { paddingBottom: bottom }]}>
      <View style={[styles.line, maxWidth ? { maxWidth } : { paddingHorizontal: gridInset }]}>
        {children}
      </View>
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
