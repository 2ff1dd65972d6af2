import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { i18n } from '@/core/texts/i18n';
import { colors } from '@/ui/theme/theme';

export function FullScreenLoader() {
  return (
    <View style={styles.screen} testID="full-screen-loader">
      <ActivityIndicator
        // At the start it is there before the texts are.
        accessibilityLabel={i18n.t('buttons.loading')}
        color={colors.primaryBlue}
        size="large"
      />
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
