import { getIsRtl } from '@/core/texts/i18n';
import type { PictureProps } from './pictureProps';

/**
 * The browser's own image: it is drawn once and decoded beside the page's work, while the image
 * packages draw each one several times, which a fast scroll through a long list shows.
 */
export function Picture({ uri, fit = 'cover', isAtStart, onLoad, onError }: PictureProps) {
  return (
    <img
      key={uri}
      ref={fadeIn}
      alt=""
      decoding="async"
      draggable={false}
      onError={({ currentTarget }) => {
        // Browsers draw a torn sheet in its place.
        currentTarget.style.visibility = 'hidden';
        onError?.();
      }}
      onLoad={
        onLoad &&
        (({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
          onLoad({ width, height }))
      }
      src={uri}
      style={fit === 'cover' ? covering : isAtStart ? getStyleAtStart() : contained}
    />
  );
}

/** Only what has to be waited for; an image that the browser still holds is there at once. */
function fadeIn(image: HTMLImageElement | null) {
  if (!image || image.complete) return;
  const start = () => image.animate([{ opacity: 0 }, { opacity: 1 }], 150);
  image.addEventListener('load', start, { once: true });
}

const filling = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
const covering = { ...filling, objectFit: 'cover' } as const;
const contained = { ...filling, objectFit: 'contain' } as const;
const getStyleAtStart = () => ({ ...contained, objectPosition: getIsRtl() ? 'right' : 'left' });
