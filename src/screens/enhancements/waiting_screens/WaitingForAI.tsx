import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isWeb } from '@/platform/os';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { LoadingBar } from '@/ui/loaders/LoadingBar';
import { ExpectationPage, expectationText } from './ExpectationPage';
import type { EImproves } from './improves';
import { useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { isUploadedSelector, VideoStage } from '@/shared/creation/VideoStage';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';

interface Props {
  /** Of a hundred, once the video has arrived: then it bears no relation to the work itself. */
  progress: number;
  /** ms from one step of it to the next. */
  period: number;
  improves: readonly EImproves[];
  onContinue: () => void;
}

export function WaitingForAI({ progress, period, improves, onContinue }: Props) {
  const { t } = useTranslation();
  const share = useUploadShare();
  const isUploaded = useSelector(isUploadedSelector);
  return (
    <ExpectationPage
      picture={<WaitingAnimation />}
      title={t('aiExpectations.title')}
      footer={
        <LinkButton
          accessibilityRole="link"
          dataSet={continueDataSet}
          label={t('aiExpectations.continue')}
          onPress={onContinue}
          style={styles.link}
        />
      }
    >
      {/* Nobody works on what hasn't arrived. */}
      {isUploaded && <Improvements improves={improves} />}
      <View style={styles.bar}>
        <LoadingBar
          total={100}
          current={share?.percent ?? progress}
          width={calcWidth(isWeb ? 206 : 106)}
          duration={share?.percent == null ? period : STEP_MS}
        />
      </View>
      <VideoStage />
      {!isWeb && !isUploaded && (
        <View style={styles.note}>
          <TriangleAlert size={20} color={colors.yellowWarning} />
          <Text style={styles.noteText}>{t('aiExpectations.loadingInfo')}</Text>
        </View>
      )}
    </ExpectationPage>
  );
}

/** From one percent of the upload to the next. */
const STEP_MS = 300;
const NEXT_AFTER_MS = 2000;

/** One after another, again and again. */
function Improvements({ improves }: Pick<Props, 'improves'>) {
  const { t } = useTranslation();
  const [shown, setShown] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setShown(before => before + 1), NEXT_AFTER_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text style={[expectationText, styles.improvement]}>
      {t(`aiExpectations.improves.${improves[shown % improves.length]}`)}
    </Text>
  );
}

const continueDataSet = { cy: 'AIExpectation-continue-btn' };

const styles = StyleSheet.create({
  // Two lines, so that a longer text moves nothing.
  improvement: { minHeight: 2 * 1.45 * fontSizes.s16 },
  bar: { marginTop: calcHeight(12) },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: calcHeight(28),
    padding: 14,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.card,
  },
  noteText: { flexShrink: 1, color: colors.text, fontSize: fontSizes.s14 },
  link: { padding: 8 },
});
