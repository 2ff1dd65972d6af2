import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSimulatedProgress } from '@/shared/creation/useSimulatedProgress';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { LoadingBar } from '@/ui/widgets/LoadingBar';

interface Props {
  isVisible: boolean;
  /** From 0 to 100. */
  initialProgress?: number;
}

/** Covers the screen while the intro video of a quiz goes up. Its bar bears no relation to the bytes. */
export const VideoUploadingOverlay = memo(function VideoUploadingOverlay({
  isVisible,
  initialProgress = 1,
}: Props) {
  const { t } = useTranslation();
  const { progress, period } = useSimulatedProgress(initialProgress, isVisible);
  if (!isVisible) return null;

  return (
    <View style={styles.cover}>
      <WaitingAnimation />
      <Text accessibilityRole="header" style={styles.title}>
        {t('createQuizStack.uploadingVideoInProgress')}
      </Text>
      <LoadingBar total={100} current={progress} width={isWeb ? 206 : 106} duration={period} />
      {!isWeb && (
        <View style={styles.warning}>
          <TriangleAlert size={22} color={colors.yellowWarning} />
          <Text style={styles.warningText}>{t('aiExpectations.loadingInfo')}</Text>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 12,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s14 },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: calcHeight(24),
    padding: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tones.line,
    borderRadius: 10,
  },
  warningText: {
    maxWidth: calcWidth(260),
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
  },
});
