import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { changedOrActiveSubtitlesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EFileType } from '@/data/content/records/veskRecords';
import { youtubeClipOf } from '@/shared/media/media_controller/mediaState';
import type { MediaViewerProps, PlayerMethods } from '@/shared/media/players/mediaViewerProps';
import { useIntroSubtitles } from '@/shared/media/players/useIntroSubtitles';
import type { CurrentIntro } from './currentIntro';
import type { IntroPick } from './useIntroPick';
import { useMediaBox } from './useMediaBox';

/** A saved intro for the viewer. */
const convertMediaToMediaViewerProps = (intro: CurrentIntro): MediaViewerProps => ({
  mediaType: intro.file_type,
  mediaURI: intro.file_type === EFileType.IMAGE ? intro.image_url : intro.media_url,
  youtubeMedia: youtubeClipOf(intro),
  // The server names its videos; where they can be played has to be asked.
  videoLinkRequired: !intro.isVideoPathLocal,
});

/** What plays in the step: the pick of this visit, or the intro that the vesk has. */
export function useIntroPlayer(
  { controls, currentIntro, isPicked }: IntroPick,
  isFocused: boolean,
) {
  const { t } = useTranslation();
  // Browsers can't play every film that phones make; the server can, unless it is too large.
  const unplayableText = t(`clipEditor.${controls.isMediaSizeExceeded ? 'broken' : 'noPreview'}`);
  const player = useRef<PlayerMethods | null>(null);
  const subtitles = useSelector(changedOrActiveSubtitlesSelector);
  const lines = useIntroSubtitles(subtitles);
  const { box, maxWidth, onMediaDetails } = useMediaBox(
    controls.mediaType === EFileType.GOOGLE_SLIDES,
  );

  const pause = useCallback(() => player.current?.pause?.(), []);
  useEffect(() => {
    if (!isFocused) pause();
  }, [isFocused, pause]);

  const { media, mediaURI, mediaType, youtubeMedia } = controls;
  const [width, height] = [media?.width, media?.height];
  const savedIntro = isPicked ? null : currentIntro;
  const viewerProps = useMemo((): MediaViewerProps => {
    const takePlayer = (methods: PlayerMethods | null) => {
      player.current = methods;
    };
    return {
      setRef: takePlayer,
      onMethods: takePlayer,
      disableVolume: true,
      disableFullscreen: true,
      isAutoPlay: true,
      onMediaDetails,
      onEnd() {
        pause();
        setTimeout(() => player.current?.seek?.(0), 0);
      },
      // A new record for the same size would make the slides report again, for ever.
      initialSizes: width && height ? { width, height } : undefined,
      ...(savedIntro
        ? { ...convertMediaToMediaViewerProps(savedIntro), subtitles, lines }
        : { mediaURI, mediaType, youtubeMedia, unplayableText }),
    };
  }, [
    onMediaDetails,
    pause,
    width,
    height,
    savedIntro,
    subtitles,
    lines,
    unplayableText,
    mediaURI,
    mediaType,
    youtubeMedia,
  ]);

  return { box, maxWidth, pause, viewerProps };
}
export type IntroPlayer = ReturnType<typeof useIntroPlayer>;
