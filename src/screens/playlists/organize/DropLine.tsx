import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { DropIndicatorComponentProps } from 'react-native-sortables';
import { colors } from '@/ui/theme/theme';

/** Where the dragged vesk would come to stand. */
export const DropLine = ({ style }: DropIndicatorComponentProps) => (
  <Animated.View style={[style, styles.place]}>
    <View style={styles.line} />
  </Animated.View>
);

const styles = StyleSheet.create({
  place: {
    justifyContent: 'center',
    paddingHorizontal: 30,
    borderWidth: 0,
    backgroundColor: 'transparent',
  },
  line: { height: 1, backgroundColor: colors.primaryBlue },
});
