import isEqual from 'fast-deep-equal';
import { useCallback, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useDispatch } from 'react-redux';
import { setVeskIntroDuration } from '@/data/content/open_vesk/createVeskActions';
import { formatMediaSize } from '@/shared/media/video_modal/formatMediaSize';
import type { MediaDetails } from '@/shared/media/players/mediaViewerProps';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';

/** Header, title, buttons and the space between them, which are smaller on small phones. */
const BESIDE_MEDIA = isWeb ? 380 : Math.min(420, calcHeight(420));
const WIDEST = 550;

/** The box that the media is shown in takes its shape, as soon as that is known. */
export function useMediaBox(isGoogleSlides: boolean) {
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
