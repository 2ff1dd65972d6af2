import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { PlayerMethods, VideoProgress } from '@/shared/media/players/mediaViewerProps';
import { VideoModal } from '@/shared/media/video_modal/VideoModal';
import { isWeb } from '@/platform/os';
import type { AppModalProps } from './AppModals';

/** What the app is for, in a minute. */
export function IntroVideo({ isVisible, onClose, onModalHide }: AppModalProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { introVideo, introVideoDesktop } = useSelector(configSelector) ?? {};
  const video = (isWeb && introVideoDesktop) || introVideo;
  const player = useRef<PlayerMethods>(null);
  const progress = useRef<VideoProgress>({ currentTime: 0, duration: 0 });

  const leave = (skipped?: { is_skipped: true }) => {
    const { currentTime, duration } = progress.current;
    const props = {
      ...skipped,
      progress_seconds: Math.round(currentTime),
      progress_percentage: duration ? Math.round((currentTime * 100) / duration) : 0,
    };
    dispatch(trackEvent({ event: 'app_intro_video_exit', props }));
    player.current?.pause();
    onClose();
  };
  return (
    <VideoModal
      isVisible={isVisible}
      onModalHide={onModalHide}
      videoUrl={video?.mediaURI}
      isAutoPlay={!isWeb}
      isMutedInitial={false}
      btnRightLabel={t('common.Skip')}
      btnRightStyle="transparent"
      onBtnRightClick={() => leave({ is_skipped: true })}
      onEnd={() => leave()}
      onMethods={methods => {
        player.current = methods;
        methods.play();
      }}
      onProgress={now => {
        progress.current = now;
      }}
    />
  );
}
