import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { softShadow } from '@/ui/shadow/softShadow';
import { colors } from '@/ui/theme/theme';

const HEIGHT = calcHeight(99);

/** Lists end this much above the edge, so that the bar hides nothing of them. */
export const BOTTOM_SPACE = HEIGHT + calcHeight(16);

/** The bar over the foot of a list: what was chosen at its start, the way on at its end. */
export function BottomController({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, !isWeb && { paddingBottom: bottom }]}>
      <View style={styles.ground} />
      <View style={styles.line}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    height: HEIGHT,
    alignItems: 'center',
    ...softShadow({ distance: 16, offset: [0, -4] }),
  },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: colors.white, opacity: 0.9 },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: calcWidth(16),
    width: '100%',
    maxWidth: 960,
    paddingHorizontal: calcWidth(22),
  },
});
