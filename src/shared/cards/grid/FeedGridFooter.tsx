import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { LoadingFailed } from './LoadingFailed';

interface Props {
  isLoading: boolean;
  isFailed: boolean;
  onRetry?: () => void;
}

/** Below the last cards. Its height stays, so that nothing moves when a page arrives. */
export function FeedGridFooter({ isLoading, isFailed, onRetry }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.footer}>
      {isLoading && (
        <ActivityIndicator
          accessibilityLabel={t('buttons.loading')}
          color={colors.primaryBlue}
          size="small"
        />
      )}
      {isFailed && !isLoading && <LoadingFailed isRow onRetry={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: 64, alignItems: 'center', justifyContent: 'center' },
});
