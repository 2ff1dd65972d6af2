import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';

export function FullScreenLoader() {
  return (
    <View accessibilityRole="progressbar" style={styles.screen} testID="full-screen-loader">
      <ActivityIndicator color={colors.primaryBlue} size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
