import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Skeleton } from '../Skeleton';

const AVATAR = calcWidth(44);

/** The first people are on their way. */
export const UsersSkeleton = () => (
  <View testID="users-skeleton">
    {[150, 110, 170, 130, 90, 150].map((width, index) => (
      <View key={index} style={styles.row}>
        <Skeleton borderRadius={AVATAR / 2} height={AVATAR} width={AVATAR} />
        <View style={styles.texts}>
          <Skeleton height={12} width={70} />
          <Skeleton height={16} width={width} />
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    paddingVertical: calcHeight(10),
    paddingHorizontal: calcWidth(16),
  },
  texts: { gap: 6 },
});
