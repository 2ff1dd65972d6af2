import { useEffect, useRef, useState } from 'react';
import { INITIAL_YOUTUBE_URL } from '@/core/environment/environment';
import { EYoutubeState, type YoutubeHandle } from '@/platform/youtube_player/youtubePlayerProps';
import type { YoutubeClip } from '@/shared/media/media_controller/mediaControls';
import { youtubeUrlParser } from '@/shared/media/players/youtubeUrlParser';
import type { Range } from '@/ui/range_slider/moveThumb';

/** The player knows the length a moment after it has begun. */
const LENGTH_AFTER_MS = 200;
const LOOP_CHECK_MS = 1000;

interface Trimmed {
  /** The link whose video this is about. */
  link: string;
  /** Of the whole video, in seconds. */
  length: number;
  range: Range;
}

/**
 * The clip that is being made: a link, a part of its video, captions or not. It starts as the clip
 * that was chosen before, else as a sample.
 */
export function useYoutubeClip(stored: YoutubeClip | null) {
  const player = useRef<YoutubeHandle>(null);
  const [typed, setTyped] = useState<string | null>(null);
  const [captions, setCaptions] = useState<boolean | null>(null);
  // It stays on the slider until the length of the next video is known.
  const [trimmed, setTrimmed] = useState<Trimmed | null>(null);
  const [state, setState] = useState<EYoutubeState>();

  const link = typed ?? stored?.url ?? INITIAL_YOUTUBE_URL;
  const videoId = youtubeUrlParser(link);
  const withCaptions = captions ?? stored?.is_cc_enabled ?? false;
  const isTrimKnown = trimmed?.link === link;
  const isPlaying = state === EYoutubeState.playing;

  useEffect(() => {
    if (!isPlaying || isTrimKnown || !videoId) return undefined;
    const read = async () => {
      const length = (await player.current?.getDuration()) ?? 0;
      if (!length) return;
      const kept = link === stored?.url ? stored : null;
      const end = Math.min(kept?.video_end_at ?? length, length);
      const start = kept?.video_start_at ?? 0;
      // The video may have been shortened since.
      const range: Range = start < end ? [start, end] : [0, length];
      setTrimmed({ link, length, range });
      if (range[0]) player.current?.seek(range[0]);
    };
    const timer = setInterval(() => void read(), LENGTH_AFTER_MS);
    return () => clearInterval(timer);
  }, [isPlaying, isTrimKnown, videoId, link, stored]);

  const [start, end] = trimmed?.range ?? [0, 0];
  useEffect(() => {
    if (!isTrimKnown || !isPlaying) return undefined;
    const timer = setInterval(async () => {
      const now = (await player.current?.getCurrentTime()) ?? 0;
      if (now >= end) player.current?.seek(start);
    }, LOOP_CHECK_MS);
    return () => clearInterval(timer);
  }, [isTrimKnown, isPlaying, start, end]);

  return {
    player,
    onStateChange: setState,
    link,
    setLink: setTyped,
    videoId,
    trimmed: videoId ? trimmed : null,
    setRange(range: Range) {
      if (!trimmed) return;
      setTrimmed({ ...trimmed, range });
      player.current?.seek(range[0]);
    },
    withCaptions,
    setCaptions,
    /** Null as long as the video's length is not known. */
    clip:
      videoId && isTrimKnown
        ? { url: link, video_start_at: start, video_end_at: end, is_cc_enabled: withCaptions }
        : null,
    reset() {
      setTyped(null);
      setCaptions(null);
      setTrimmed(null);
      setState(undefined);
    },
  };
}
