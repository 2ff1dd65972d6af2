import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { getVeskUploadingMediaStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { EStatusOverlay } from '@/shared/cards/status_overlays/getStatusOverlay';
import { MediaStatusOverlays } from '@/shared/cards/status_overlays/MediaStatusOverlays';
import { VideoInWork } from '@/shared/cards/VideoInWork';
import { Picture } from '@/ui/picture/Picture';
import { colors } from '@/ui/theme/theme';
import type { RootState } from '@/root/store/rootReducer';

export const hasIntroFailed = (state: RootState) =>
  getVeskUploadingMediaStatus(selectedVeskSelector(state)) === EIntroMediaProcessingStatus.ERROR;

/** In place of a video that can't be played yet, or ever: the cover, and on it what the card says too. */
export function IntroInWork({ onReplace }: { onReplace?: () => void }) {
  const hasFailed = useSelector(hasIntroFailed);
  const coverUrl = useSelector(selectedVeskSelector)?.linked_cover_url;
  return (
    <View style={styles.stage}>
      {!!coverUrl && <Picture uri={coverUrl} />}
      {hasFailed ? (
        <>
          <View style={styles.shade} />
          <MediaStatusOverlays overlay={EStatusOverlay.ERROR} onOpenIntro={onReplace} />
        </>
      ) : (
        <VideoInWork />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: colors.darkPrimary },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.black, opacity: 0.5 },
});
