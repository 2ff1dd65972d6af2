import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';

/** The white circle at the end of a pill; its drawing points in the reading direction. */
export const EndIcon = ({ children }: { children: ReactNode }) => (
  <View style={styles.circle}>
    <Mirrored>{children}</Mirrored>
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: calcWidth(22),
    height: calcWidth(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
});
