import { useEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { VideoHandle, VideoViewProps } from '@/platform/video_view/videoViewProps';
import type { VideoPlayerProps } from './mediaViewerProps';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';

/** New subtitles are built into the player after this time, in ms. */
const REBUILD_MS = 300;
/** Closer to its end, in seconds, a video begins again. */
const END = 0.3;

/** What a video does: by itself, by its buttons and by its owner. */
export function useVideo(props: VideoPlayerProps) {
  const { isAutoPlay = false, isMutedInitial, subtitles } = props;
  const isFocused = useScreenFocus();
  const video = useRef<VideoHandle>(null);
  /** In seconds. Outside React's state: four times a second only what shows it is drawn anew. */
  const [position] = useState(() => sharedValue(0));
  const [paused, setPaused] = useState(props.paused ?? true);
  const [muted, setMuted] = useState(isMutedInitial ?? isAutoPlay);
  const [duration, setDuration] = useState(0);
  const [isFullscreen, setIsFullscreen] = useState(false);
  /** The browser wants to be asked by a press. */
  const [isRefused, setIsRefused] = useState(false);
  /** Another number is another player. */
  const [build, setBuild] = useState(0);

  const actions = {
    seek(seconds: number) {
      position.set(seconds);
      video.current?.seek(seconds);
    },
    play() {
      if (duration && position.get() > duration - END) actions.seek(0);
      setIsRefused(false);
      setPaused(false);
      props.onPlay?.();
    },
    pause() {
      setPaused(true);
      // Who has stopped it once wants to hear it.
      setMuted(false);
      props.onPause?.();
    },
  };
  const latest = useRef(actions);
  useEffect(() => {
    latest.current = actions;
  });
  /** The same for as long as the player lives. */
  const [methods] = useState(() => ({
    seek: (seconds: number) => latest.current.seek(seconds),
    play: () => latest.current.play(),
    pause: () => latest.current.pause(),
  }));

  useEffect(() => {
    if (isFocused && isAutoPlay) methods.play();
    return () => methods.pause();
  }, [isFocused, isAutoPlay, methods]);

  const builtFor = useRef(subtitles);
  useEffect(() => {
    if (subtitles === builtFor.current) return undefined;
    const timer = setTimeout(() => {
      builtFor.current = subtitles;
      setBuild(before => before + 1);
    }, REBUILD_MS);
    return () => clearTimeout(timer);
  }, [subtitles]);

  const handOver = useEffectEvent(() => props.onMethods?.(methods));
  useEffect(() => handOver(), [build]);

  const events: Partial<VideoViewProps> = {
    onLoad(details) {
      setDuration(details.duration);
      // A player that was built anew goes on where the last one was.
      if (position.get() > 0) video.current?.seek(position.get());
      props.onMediaDetails?.(details);
    },
    onProgress(currentTime) {
      position.set(currentTime);
      props.onProgress?.({ currentTime, duration });
    },
    onEnd() {
      position.set(duration);
      setPaused(true);
      props.onEnd?.();
    },
    onPlayingChange: isPlaying => setPaused(!isPlaying),
    onRefused() {
      setPaused(true);
      setIsRefused(true);
    },
    onFullscreenChange(isNow) {
      if (isNow === isFullscreen) return;
      setIsFullscreen(isNow);
      if (isNow) props.onEnterFullscreen?.();
      else props.onExitFullscreen?.();
    },
  };
  return {
    ...methods,
    video,
    events,
    build,
    position,
    duration,
    paused,
    muted,
    toggleSound: () => setMuted(before => !before),
    isFullscreen,
    toggleFullscreen: () => video.current?.toggleFullscreen(),
    isRefused,
  };
}
