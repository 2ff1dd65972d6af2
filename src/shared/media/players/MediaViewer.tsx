import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EFileType } from '@/data/content/records/veskRecords';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import type { MediaViewerProps } from './mediaViewerProps';
import { PlayerNotice } from './PlayerNotice';
import { SlidesPlayer } from './SlidesPlayer';
import { VimeoVideoPlayer } from './VimeoVideoPlayer';
import { YoutubeClipPlayer } from './YoutubeClipPlayer';

/** Shows a video, an image, a YouTube clip or a presentation in all the room of its parent. */
export function MediaViewer(props: MediaViewerProps) {
  const { t } = useTranslation();
  const { onRemoveMedia } = props;
  return (
    <View style={styles.viewer}>
      <Media {...props} />
      {onRemoveMedia && (
        <RoundButton label={t('buttons.delete')} onPress={onRemoveMedia} style={styles.remove}>
          <X color={colors.black} size={calcWidth(18)} />
        </RoundButton>
      )}
    </View>
  );
}

function Media(props: MediaViewerProps) {
  const { mediaType, mediaURI, youtubeMedia: clip, isAutoPlay, setRef } = props;
  const { onMediaDetails, initialSizes } = props;
  if (!mediaURI && !clip) return null;
  switch (mediaType) {
    case EFileType.VIDEO:
      return (
        <VimeoVideoPlayer
          mediaViewerProps={props}
          onEnterFullscreen={props.onEnterFullscreen}
          onExitFullscreen={props.onExitFullscreen}
        />
      );
    case EFileType.IMAGE:
      return mediaURI ? (
        <ImageViewer key={mediaURI} uri={mediaURI} onLoad={onMediaDetails} />
      ) : null;
    case EFileType.YOUTUBE:
      return clip ? (
        <YoutubeClipPlayer
          key={`${clip.url}-${clip.video_start_at}-${clip.video_end_at}-${clip.is_cc_enabled}`}
          youtubeMedia={clip}
          isAutoPlay={isAutoPlay}
          setRef={setRef}
          onMediaDetails={onMediaDetails}
        />
      ) : null;
    case EFileType.GOOGLE_SLIDES:
      return (
        <SlidesPlayer url={mediaURI} initialSizes={initialSizes} onMediaDetails={onMediaDetails} />
      );
    default:
      return null;
  }
}

function ImageViewer({ uri, onLoad }: { uri: string; onLoad: MediaViewerProps['onMediaDetails'] }) {
  const { t } = useTranslation();
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) return <PlayerNotice>{t('player.noPicture')}</PlayerNotice>;
  return (
    <View style={styles.image}>
      <Picture fit="contain" uri={uri} onError={() => setIsBroken(true)} onLoad={onLoad} />
    </View>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  image: { flex: 1, alignSelf: 'stretch' },
  remove: {
    position: 'absolute',
    top: calcWidth(5),
    end: calcWidth(5),
    width: calcWidth(30),
    height: calcWidth(30),
  },
});
