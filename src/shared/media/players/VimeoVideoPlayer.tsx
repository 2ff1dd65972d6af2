import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator } from 'react-native';
import { colors } from '@/ui/theme/theme';
import type { VideoPlayerProps } from './mediaViewerProps';
import { PlayerNotice } from './PlayerNotice';
import { LINK_FAILED, useVimeoLink } from './useVimeoLink';
import { VideoPlayer } from './VideoPlayer';

interface Props {
  mediaViewerProps: VideoPlayerProps;
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
}

/** Plays a video, once it is known where. */
export const VimeoVideoPlayer = memo(function VimeoVideoPlayer({
  mediaViewerProps,
  onEnterFullscreen,
  onExitFullscreen,
}: Props) {
  const { t } = useTranslation();
  const { mediaURI, videoLinkRequired = false } = mediaViewerProps;
  const link = useVimeoLink(videoLinkRequired, mediaURI);
  const source = videoLinkRequired ? link.vimeoVideoUri : mediaURI;

  if (source) {
    return (
      <VideoPlayer
        key={source}
        {...mediaViewerProps}
        source={source}
        onEnterFullscreen={onEnterFullscreen}
        onExitFullscreen={onExitFullscreen}
      />
    );
  }
  if (link.isFetchingLink) {
    return (
      <PlayerNotice>
        <ActivityIndicator accessibilityLabel={t('buttons.loading')} color={colors.primaryBlue} />
      </PlayerNotice>
    );
  }
  if (link.isVideoStillDecoding) {
    return <PlayerNotice>{t('common.videoIsStillDecoding')}</PlayerNotice>;
  }
  const { fetchingLinkError: error } = link;
  if (!error) return null;
  return <PlayerNotice>{error === LINK_FAILED ? t('player.failed') : error}</PlayerNotice>;
});
