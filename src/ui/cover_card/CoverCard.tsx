import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';

/** The large card on which a creator sees the cover of what was made. */
export const CoverCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.shadow}>
    <View style={styles.card}>{children}</View>
  </View>
);

const RADIUS = 25;

const styles = StyleSheet.create({
  shadow: {
    alignSelf: 'center',
    borderRadius: RADIUS,
    ...shadows.floating,
  },
  card: {
    width: calcWidth(248),
    height: calcWidth(361),
    borderRadius: RADIUS,
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
  },
});
