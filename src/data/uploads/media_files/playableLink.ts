import { VesksApi } from '@/core/http/vesksApi';

/** One of the forms in which the server keeps a video. */
export interface PlayableLink {
  /** 0: taken where nothing else fits. */
  width: number;
  /** "hls" needs a player that can stream. */
  quality: string;
  /** "540p" */
  rendition: string;
  link: string;
}

/** An empty list while the server is still working on the video. */
export type PlayableLinks = PlayableLink[] | { error: string };

export async function fetchPlayableLinks(videoId: string) {
  const { data } = await VesksApi.get<PlayableLinks>('media/video_links/', { params: { videoId } });
  return data;
}

/** Sharp enough for phones, and soon there. */
const BORDER = 720;

/** The sharpest picture below the border, else the least sharp one above it. */
export function choosePlayableLink(links: readonly PlayableLink[]): string | undefined {
  const linesOf = ({ rendition }: PlayableLink) => Number.parseInt(rendition, 10) || Infinity;
  const playable = links.filter(({ width, quality }) => width !== 0 && quality !== 'hls');
  const small = playable.filter(link => linesOf(link) < BORDER);
  const better = (best: PlayableLink | undefined, link: PlayableLink) => {
    if (!best) return link;
    const isWorse = small.length ? linesOf(link) < linesOf(best) : linesOf(link) > linesOf(best);
    return isWorse ? best : link;
  };
  const best = (small.length ? small : playable).reduce(better, undefined);
  return (best ?? links.findLast(({ width }) => width === 0))?.link;
}
