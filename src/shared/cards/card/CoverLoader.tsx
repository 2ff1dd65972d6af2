import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';

/** Lies over everything in the cover while a new one is on its way. */
export function CoverLoader() {
  const { t } = useTranslation();
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('feedCards.savingCover')}
      style={styles.veil}
      testID="cover-loader"
    >
      <ActivityIndicator color={colors.white} size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlack2,
    pointerEvents: 'none',
  },
});
