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

/** Widths and heights are scaled apart: on phones of an unusual shape bars would be left beside it. */
function fitBox({ width, height }: MediaDetails, limits: Limits) {
  const box = formatMediaSize({ initialWidth: width, initialHeight: height, ...limits });
  if (limits.isGoogleSlides || !width || !height) return box;
  const scale = Math.min(box.width / width, box.height / height);
  return { width: width * scale, height: height * scale };
}
