import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Skeleton } from '../Skeleton';

/** A value of an attribute is on its way. */
export const LoadingState = () => (
  <View style={styles.row} testID="stats-value-skeleton">
    <Skeleton height={20} width={100} />
    <Skeleton height={20} width={36} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: calcHeight(10),
    paddingHorizontal: calcWidth(16),
  },
});
