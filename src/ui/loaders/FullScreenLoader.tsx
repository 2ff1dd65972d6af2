import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';

export function FullScreenLoader() {
  const { t } = useTranslation();
  return (
    <View style={styles.screen} testID="full-screen-loader">
      <ActivityIndicator
        accessibilityLabel={t('buttons.loading')}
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
