import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { isWeb } from '@/platform/os';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { LoadingBar } from '@/ui/loaders/LoadingBar';

interface Props {
  isVisible: boolean;
  /** Something has failed on the way. */
  isTryingAgain?: boolean;
  /** The creator gives up the upload; the video stays chosen. */
  onCancel?: () => void;
  /** Of the bytes, what has left. */
  percent?: number;
}

/** Covers the screen while the intro video of a quiz goes up. */
export function VideoUploadingOverlay({
  isVisible,
  isTryingAgain = false,
  onCancel,
  percent = 0,
}: Props) {
  const { t } = useTranslation();
  if (!isVisible) return null;

  return (
    <View style={styles.cover}>
      <WaitingAnimation />
      <Text accessibilityRole="header" style={styles.title}>
        {t('createQuizStack.uploadingVideoInProgress')}
      </Text>
      {isTryingAgain && (
        <Text role="status" style={styles.trouble}>
          {t('aiExpectations.stages.tryingAgain')}
        </Text>
      )}
      <LoadingBar total={100} current={percent} width={isWeb ? 206 : 106} duration={300} />
      {!isWeb && (
        <View style={styles.warning}>
          <TriangleAlert size={22} color={colors.yellowWarning} />
          <Text style={styles.warningText}>{t('aiExpectations.loadingInfo')}</Text>
        </View>
      )}
      {onCancel && (
        <GenericButton
          backgroundColor="transparent"
          color={colors.primaryBlue}
          content={t('common.cancel')}
          dataSet={cancelDataSet}
          onPress={onCancel}
        />
      )}
    </View>
  );
}

const cancelDataSet = { cy: 'cancel-upload-btn' };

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
  trouble: { color: tones.secondaryText, fontSize: fontSizes.s14, textAlign: 'center' },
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
