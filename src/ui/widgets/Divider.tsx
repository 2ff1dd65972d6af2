import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** A thin line across its parent; white unless `style` colours it. */
export function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: { height: calcHeight(1), backgroundColor: colors.white },
});
