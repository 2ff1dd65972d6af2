import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import {
  configSelector,
  isMobileStatsExplanationVideoWatchedSelector,
} from '@/core/activity/appActivitySelectors';
import {
  logError,
  setIsMobileStatsExplanationVideoWatched,
} from '@/core/activity/appActivitySlice';
import { STATS_VIDEO_WATCHED } from '@/core/activity/initSaga';
import type { PlayerMethods } from '@/shared/media/players/mediaViewerProps';
import { VideoModal } from '@/shared/media/video_modal/VideoModal';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/** Explains the statistics, until it was watched or skipped once on this device. */
export function ExplanationVideoModal() {
  const videoUrl = useSelector(configSelector)?.mobileStatsIntroVideo;
  return videoUrl ? <Explanation videoUrl={videoUrl} /> : null;
}

function Explanation({ videoUrl }: { videoUrl: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isWatched = useSelector(isMobileStatsExplanationVideoWatchedSelector);
  const [isVisible, setIsVisible] = useState(!isWatched);
  const player = useRef<PlayerMethods>(null);

  const finish = () => {
    player.current?.pause();
    setIsVisible(false);
    dispatch(setIsMobileStatsExplanationVideoWatched(true));
    deviceStorage
      .setItem(STATS_VIDEO_WATCHED, 'true')
      .catch(error => dispatch(logError({ event: 'ExplanationVideoModal: error', error })));
  };

  return (
    <VideoModal
      isAutoPlay
      btnRightLabel={t('common.Skip')}
      btnRightStyle="transparent"
      isMutedInitial={false}
      isVisible={isVisible}
      onBtnRightClick={finish}
      onEnd={finish}
      onMethods={methods => {
        player.current = methods;
      }}
      videoUrl={videoUrl}
    />
  );
}
