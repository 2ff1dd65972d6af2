import { StyleSheet, View } from 'react-native';
import { Looping } from '@/ui/looping/Looping';
import { colors } from '@/ui/theme/theme';

interface Props {
  width: number;
  height: number;
  borderRadius?: number;
}

/** Holds the place of something that is on its way. */
export const Skeleton = ({ width, height, borderRadius = 4 }: Props) => (
  <Looping isReturning duration={900} opacity={0.5}>
    <View style={[styles.block, { width, height, borderRadius }]} />
  </Looping>
);

const styles = StyleSheet.create({
  block: { maxWidth: '100%', backgroundColor: colors.lightGray7 },
});
