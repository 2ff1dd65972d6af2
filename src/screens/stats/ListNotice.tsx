import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';

/** Nothing to show, or nothing that came: says which, and asks again on request. */
export function ListNotice({ isFailed, onRetry }: { isFailed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <View accessibilityRole={isFailed ? 'alert' : undefined} style={styles.notice}>
      <Text style={styles.text}>
        {t(isFailed ? 'common.somethingWentWrong' : 'analytics.error.noData')}
      </Text>
      <LinkButton label={t('analytics.error.refresh')} onPress={onRetry} />
    </View>
  );
}

/** The next page is on its way. */
export function ListLoading() {
  const { t } = useTranslation();
  return (
    <View style={styles.notice}>
      <ActivityIndicator
        accessibilityLabel={t('buttons.loading')}
        color={colors.primaryBlue}
        size="large"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    gap: calcHeight(4),
    paddingVertical: calcHeight(24),
    paddingHorizontal: calcWidth(24),
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
});
