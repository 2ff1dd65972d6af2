import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '@/core/navigation/navigate';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { ErrorBoundary } from '@/ui/error_boundary/ErrorBoundary';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** The `screenLayout` of all stacks: a screen that can't be drawn says so, and the rest goes on. */
export const guardedScreen = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary renderFailed={retry => <ScreenFailed onRetry={retry} />}>{children}</ErrorBoundary>
);

function ScreenFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <View accessibilityRole="alert" style={styles.screen}>
      <Text style={styles.text}>{t('start.screenFailed')}</Text>
      <GenericButton content={t('start.tryAgain')} onPress={onRetry} width={200} />
      {navigationRef.canGoBack() && (
        <GenericButton
          backgroundColor={colors.white}
          borderColor={tones.line}
          color={colors.primaryBlue}
          content={t('buttons.home')}
          onPress={leaveForHome}
          width={200}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: colors.white,
  },
  text: {
    marginBottom: 12,
    color: colors.darkGray2,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
    textAlign: 'center',
  },
});
