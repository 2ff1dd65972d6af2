import { useEffect, useRef, useState } from 'react';
import { SITE_URL, YOUTUBE_PLAYER_URL } from '@/core/environment/environment';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { IS_IOS } from '@/platform/os';
import { YoutubePlayer } from '@/platform/youtube_player/YoutubePlayer';
import { EYoutubeState, type YoutubeHandle } from '@/platform/youtube_player/youtubePlayerProps';
import type { YoutubeClip } from '../media_controller/mediaControls';
import type { MediaViewerProps } from './mediaViewerProps';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
import { youtubeUrlParser } from './youtubeUrlParser';

interface Props extends Pick<MediaViewerProps, 'isAutoPlay' | 'setRef' | 'onMediaDetails'> {
  youtubeMedia: YoutubeClip;
}

const CHECK_MS = 1000;
/** Of all videos there: what else they have stays within. */
const SIZE = { width: 1920, height: 1080 };

/** Repeats one part of a YouTube video. Another clip needs a player of its own. */
export function YoutubeClipPlayer({ youtubeMedia, isAutoPlay, setRef, onMediaDetails }: Props) {
  const { url, video_start_at, video_end_at, is_cc_enabled } = youtubeMedia;
  const start = video_start_at ?? 0;
  const videoId = youtubeUrlParser(url);
  const player = useRef<YoutubeHandle>(null);
  const isStarted = useRef(false);
  const [state, setState] = useState<EYoutubeState>();
  const isPlaying = state === EYoutubeState.playing;
  const isFocused = useScreenFocus();

  const report = useEffectEvent(() => onMediaDetails?.(SIZE));
  const handOver = useEffectEvent((handle: YoutubeHandle | null) => setRef?.(handle));
  useEffect(() => {
    report();
    handOver(player.current);
    return () => handOver(null);
  }, []);

  useEffect(() => {
    if (!isFocused) player.current?.pause();
  }, [isFocused]);

  useEffect(() => {
    if (!isPlaying) return undefined;
    // iPhones begin at the beginning, whatever they are told.
    if (IS_IOS && !isStarted.current) player.current?.seek(start);
    isStarted.current = true;
    const timer = setInterval(async () => {
      const now = (await player.current?.getCurrentTime()) ?? 0;
      if (now && video_end_at && now >= video_end_at) player.current?.seek(start);
    }, CHECK_MS);
    return () => clearInterval(timer);
  }, [isPlaying, start, video_end_at]);

  if (!videoId) return null;
  return (
    <YoutubePlayer
      ref={player}
      site={YOUTUBE_PLAYER_URL}
      owner={SITE_URL}
      videoId={videoId}
      startAt={start}
      isAutoPlay={isAutoPlay}
      withCaptions={is_cc_enabled}
      onStateChange={setState}
    />
  );
}
