import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { UnseenStatus } from '@/ui/text/UnseenStatus';
import { fontSizes, tones } from '@/ui/theme/theme';
import { useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { uploadStageOf } from '@/shared/cards/status_overlays/uploadStageOf';
import type { RootState } from '@/root/store/rootReducer';

export const isUploadedSelector = (state: RootState) =>
  state.createVesk.introMediaProcessingStatus.s3 === EIntroMediaProcessingStatus.SUCCESS;

/** Where the video really is. Screen readers hear of each quarter, not of each percent. */
export function VideoStage() {
  const { t } = useTranslation();
  const isUploaded = useSelector(isUploadedSelector);
  const share = useUploadShare();
  const stage = isUploaded ? 'uploaded' : uploadStageOf(share);
  const words = (percent = 0) => t(`aiExpectations.stages.${stage}`, { percent });
  return (
    <View>
      <Text aria-hidden style={styles.stage}>
        {words(share?.percent ?? 0)}
      </Text>
      <UnseenStatus>{words(25 * Math.floor((share?.percent ?? 0) / 25))}</UnseenStatus>
    </View>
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
