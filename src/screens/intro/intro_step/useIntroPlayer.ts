import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useDispatch } from 'react-redux';
import isEqual from 'fast-deep-equal';
import { useWindowDimensions } from 'react-native';
import { changedOrActiveSubtitlesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EFileType } from '@/data/content/records/veskRecords';
import { youtubeClipOf } from '@/shared/media/media_controller/mediaState';
import type {
  MediaViewerProps,
  PlayerMethods,
  MediaDetails,
} from '@/shared/media/players/mediaViewerProps';
import { useIntroSubtitles } from '@/shared/media/players/useIntroSubtitles';
import { setVeskIntroDuration } from '@/data/content/open_vesk/createVeskActions';
import { formatMediaSize } from '@/shared/media/video_modal/formatMediaSize';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import type { CurrentIntro } from './currentIntro';
import type { IntroPick } from './useIntroPick';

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

/** Header, title, buttons and the space between them, which are smaller on small phones. */
const BESIDE_MEDIA = isWeb ? 380 : Math.min(420, calcHeight(420));
const WIDEST = 550;

/** The box that the media is shown in takes its shape, as soon as that is known. */
function useMediaBox(isGoogleSlides: boolean) {
  const dispatch = useDispatch();
  const contentWidth = useContentWidth();
  const window = useWindowDimensions();
  const maxWidth = Math.round(isWeb ? Math.min(WIDEST, contentWidth - 40) : window.width - 60);
  const maxHeight = Math.max(Math.round(window.height - BESIDE_MEDIA), 160);

  const [details, setDetails] = useState<MediaDetails>();
  const reported = useRef<MediaDetails>(undefined);
  const onMediaDetails = useCallback(
    (next: MediaDetails) => {
      dispatch(setVeskIntroDuration(next.duration || null));
      if (isEqual(next, reported.current)) return;
      reported.current = next;
      setDetails(next);
    },
    [dispatch],
  );

  const box = details
    ? fitBox(details, { maxWidth, maxHeight, isGoogleSlides })
    : { width: calcWidth(0.5625 * maxHeight), height: calcWidth(maxHeight) };
  return { box, maxWidth, onMediaDetails };
}

interface Limits {
  maxWidth: number;
  maxHeight: number;
  isGoogleSlides: boolean;
}

/** As large as there is room. Media without a size of their own get the usual box. */
function fitBox({ width, height }: MediaDetails, limits: Limits) {
  if (limits.isGoogleSlides || !width || !height) {
    return formatMediaSize({ initialWidth: width, initialHeight: height, ...limits });
  }
  const widest = Math.min(limits.maxWidth, (limits.maxHeight * width) / height);
  // Even, as the box stands in the middle: between two pixels a dark line would show beside a film.
  const even = 2 * Math.floor(widest / 2);
  return { width: even, height: (even * height) / width };
}
