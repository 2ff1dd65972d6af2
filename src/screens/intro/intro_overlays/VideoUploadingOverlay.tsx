import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { VideoStage } from '@/shared/creation/VideoStage';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { isWeb } from '@/platform/os';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { LoadingBar } from '@/ui/loaders/LoadingBar';

interface Props {
  isVisible: boolean;
  /** Nobody has to wait: the film arrives all the same. */
  onContinue: () => void;
}

/** Covers the screen while the intro video of a quiz goes up. */
export function VideoUploadingOverlay({ isVisible, onContinue }: Props) {
  const { t } = useTranslation();
  const share = useUploadShare();
  // Once all has left, the bar stays where it is.
  const [percent, setPercent] = useState(0);
  if (share?.percent != null && share.percent !== percent) setPercent(share.percent);
  if (!isVisible) return null;

  return (
    <View style={styles.cover}>
      <WaitingAnimation />
      <Text accessibilityRole="header" style={styles.title}>
        {t('createQuizStack.uploadingVideoInProgress')}
      </Text>
      <LoadingBar total={100} current={percent} width={isWeb ? 206 : 106} duration={300} />
      <VideoStage />
      {!isWeb && (
        <View style={styles.warning}>
          <TriangleAlert size={22} color={colors.yellowWarning} />
          <Text style={styles.warningText}>{t('aiExpectations.loadingInfo')}</Text>
        </View>
      )}
      <LinkButton
        accessibilityRole="link"
        label={t('aiExpectations.continue')}
        onPress={onContinue}
        style={styles.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 12,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyBold },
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
  link: { padding: 8 },
});
