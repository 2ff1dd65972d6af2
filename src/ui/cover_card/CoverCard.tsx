import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';

/** The large card on which a creator sees the cover of what was made. */
export function CoverCard({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const height = Math.min(HEIGHT, Math.max(LEAST_HEIGHT, window.height - AROUND));
  return (
    <View style={styles.shadow}>
      <View style={[styles.card, { height, width: (height * WIDTH) / HEIGHT }]}>{children}</View>
    </View>
  );
}

const WIDTH = calcWidth(248);
const HEIGHT = calcWidth(361);
/** Room for the button on the cover. */
const LEAST_HEIGHT = 220;
/** What else has to be in sight on low windows: the header, the name, what is in it, and the buttons to go on. */
const AROUND = 370;
const RADIUS = 25;

const styles = StyleSheet.create({
  shadow: {
    alignSelf: 'center',
    borderRadius: RADIUS,
    ...shadows.floating,
  },
  card: {
    // A white cover needs an edge on the white page.
    borderWidth: 1,
    borderColor: colors.lightGray7,
    borderRadius: RADIUS,
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
  },
});
