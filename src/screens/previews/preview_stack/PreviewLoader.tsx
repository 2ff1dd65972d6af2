import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BackHeader } from '@/ui/headers/BackHeader';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';

/** Until the record is there. One that never comes has a way back, too. */
export function PreviewLoader({ isFailed = false }: { isFailed?: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={styles.screen}>
      <BackHeader />
      <View style={styles.middle}>
        {isFailed ? (
          <Text style={styles.text}>{t('controlPanel.notFound')}</Text>
        ) : (
          <ActivityIndicator
            accessibilityLabel={t('buttons.loading')}
            color={colors.primaryBlue}
            size="large"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
});
