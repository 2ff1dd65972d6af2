import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { navigationRef } from '@/core/navigation/navigate';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { ErrorBoundary } from '@/ui/error_boundary/ErrorBoundary';
import { Notice } from '@/ui/page/Notice';
import { colors } from '@/ui/theme/theme';

/** The `screenLayout` of all stacks: a screen that can't be drawn says so, and the rest goes on. */
export const guardedScreen = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary renderFailed={retry => <ScreenFailed onRetry={retry} />}>{children}</ErrorBoundary>
);

function ScreenFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice isFailure isWhole style={styles.screen} text={t('start.screenFailed')}>
      <GenericButton content={t('start.tryAgain')} onPress={onRetry} width={200} />
      {navigationRef.canGoBack() && (
        <GenericButton
          look="quiet"
          color={colors.primaryBlue}
          content={t('buttons.home')}
          onPress={leaveForHome}
          width={200}
        />
      )}
    </Notice>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: colors.white } });
