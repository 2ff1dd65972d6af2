import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import SquarePen from 'lucide-react-native/icons/square-pen';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import WandSparkles from 'lucide-react-native/icons/wand-sparkles';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { ProcessingAnimation } from '../ProcessingAnimation';
import { EStatusOverlay } from './getStatusOverlay';
import { StatusPanel } from './StatusPanel';
import { uploadStageOf } from './uploadStageOf';

interface Props {
  overlay: EStatusOverlay;
  /** How far the video is that is on its way. */
  upload?: UploadShare;
  /** Absent for who may not change the vesk. */
  onOpenIntro?: () => void;
  onOpenEnhancements?: () => void;
}

const icon = { color: colors.white, size: calcWidth(28), strokeWidth: 1.6 };

/** Says over the cover what is being done to the vesk, or what it still needs. */
export const MediaStatusOverlays = memo(function MediaStatusOverlays({
  overlay,
  upload,
  onOpenIntro,
  onOpenEnhancements,
}: Props) {
  const { t } = useTranslation();
  switch (overlay) {
    case EStatusOverlay.UPLOADING:
      return (
        <StatusPanel
          color={colors.transparentBlack2}
          icon={<CloudUpload {...icon} />}
          label={t(`aiExpectations.stages.${uploadStageOf(upload)}`, {
            percent: upload?.percent ?? 0,
          })}
        />
      );
    case EStatusOverlay.PROCESSING:
      return (
        <StatusPanel color={colors.transparentBlack2}>
          <View style={styles.animation}>
            <ProcessingAnimation width="100%" height={calcWidth(104)} bgOpacity={0} />
          </View>
        </StatusPanel>
      );
    case EStatusOverlay.PARTIAL_SUCCESS:
      return (
        <StatusPanel
          color={colors.transparentBlack2}
          icon={<WandSparkles {...icon} />}
          label={t('enhancements.loadingEnhancements')}
        />
      );
    case EStatusOverlay.SUCCESS:
      return (
        <>
          <StatusPanel isTop color={colors.transparentBlue} label={t('vesksMagic.title')} />
          <StatusPanel
            color={colors.transparentBlue}
            icon={<WandSparkles {...icon} />}
            label={t('enhancements.existEnhancementsMsg')}
            action={t('vesksMagic.buttons.clickToReview')}
            onPress={() => onOpenEnhancements?.()}
          />
        </>
      );
    case EStatusOverlay.ERROR:
    case EStatusOverlay.LOST:
      return (
        <StatusPanel
          color={colors.transparentPink}
          icon={<TriangleAlert {...icon} />}
          label={t(
            overlay === EStatusOverlay.LOST
              ? 'tellYourStory.videoLost'
              : 'mediaStatusOverlays.somethingWentWrong',
          )}
          action={onOpenIntro && t('mediaStatusOverlays.uploadMedia')}
          onPress={onOpenIntro}
        />
      );
    case EStatusOverlay.DRAFT:
      return (
        <StatusPanel
          color={colors.transparentGray}
          icon={<SquarePen {...icon} />}
          label={t('mediaStatusOverlays.finishYourDraft')}
          action={t('mediaStatusOverlays.finishDraft')}
        />
      );
  }
});

const styles = StyleSheet.create({
  // The waves reach the panel's edges.
  animation: { alignSelf: 'stretch', margin: -calcWidth(12) - 5, pointerEvents: 'none' },
});
