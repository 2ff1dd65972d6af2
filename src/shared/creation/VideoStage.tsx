import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';

export const isUploadedSelector = (state: { createVesk: CreateVeskState }) =>
  state.createVesk.introMediaProcessingStatus.s3 === EIntroMediaProcessingStatus.SUCCESS;

/** Where the video really is. */
export function VideoStage() {
  const { t } = useTranslation();
  const isUploaded = useSelector(isUploadedSelector);
  const share = useUploadShare();
  const { percent, isTryingAgain } = share ?? {};
  const stage = isUploaded
    ? 'uploaded'
    : isTryingAgain
      ? 'tryingAgain'
      : share
        ? 'uploading'
        : 'preparing';
  return (
    <Text role="status" style={styles.stage}>
      {t(`aiExpectations.stages.${stage}`, { percent })}
    </Text>
  );
}

const styles = StyleSheet.create({
  stage: {
    marginTop: calcHeight(12),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
});
