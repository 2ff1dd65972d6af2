import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { type UploadShare, useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import type { RootState } from '@/root/store/rootReducer';

export const isUploadedSelector = (state: RootState) =>
  state.createVesk.introMediaProcessingStatus.s3 === EIntroMediaProcessingStatus.SUCCESS;

function stageOf(share: UploadShare | undefined) {
  if (!share) return 'preparing';
  return share.isTryingAgain ? 'tryingAgain' : 'uploading';
}

/** Where the video really is. */
export function VideoStage() {
  const { t } = useTranslation();
  const isUploaded = useSelector(isUploadedSelector);
  const share = useUploadShare();
  const stage = isUploaded ? 'uploaded' : stageOf(share);
  return (
    <Text role="status" style={styles.stage}>
      {t(`aiExpectations.stages.${stage}`, { percent: share?.percent })}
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
