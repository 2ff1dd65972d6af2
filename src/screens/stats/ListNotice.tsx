import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Notice } from '@/ui/page/Notice';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** Nothing to show, or nothing that came: says which, and asks again on request. */
export function ListNotice({ isFailed, onRetry }: { isFailed: boolean; onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice
      isFailure={isFailed}
      text={t(isFailed ? 'common.somethingWentWrong' : 'analytics.error.noData')}
    >
      <LinkButton label={t('analytics.error.refresh')} onPress={onRetry} />
    </Notice>
  );
}

/** The next page is on its way. */
export function ListLoading() {
  const { t } = useTranslation();
  return (
    <ActivityIndicator
      accessibilityLabel={t('buttons.loading')}
      color={colors.primaryBlue}
      size="large"
      style={styles.loading}
    />
  );
}

const styles = StyleSheet.create({ loading: { paddingVertical: calcHeight(24) } });
