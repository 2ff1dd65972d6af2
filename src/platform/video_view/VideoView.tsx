import { useEvent, useEventListener } from 'expo';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { useVideoPlayer, VideoView as NativeVideo, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { IS_IOS } from '@/platform/os';
import type { VideoViewProps } from './videoViewProps';

const assign = (player: VideoPlayer, fields: Partial<VideoPlayer>) =>
  void Object.assign(player, fields);

/** The app stands upright. On iPhones that holds for full screen too, unless it is said; Android turns by itself. */
function letTurn(isFree: boolean) {
  const { DEFAULT, PORTRAIT_UP } = OrientationLock;
  if (IS_IOS) lockAsync(isFree ? DEFAULT : PORTRAIT_UP).catch(() => undefined);
}

/** In seconds. */
const LAST_FRAMES = 0.1;

/** At its end an iPhone's video stops, and may say so before it says that it has ended. */
const isAtEnd = ({ currentTime, duration }: VideoPlayer) =>
  duration > 0 && currentTime >= duration - LAST_FRAMES;

/** A video without any controls; its owner draws them. */
export function VideoView(props: VideoViewProps) {
  const { ref, source, paused, muted = false, resizeMode = 'contain', label, style } = props;
  const view = useRef<NativeVideo>(null);
  const player = useVideoPlayer(source, created => {
    created.timeUpdateEventInterval = 0.25;
  });
  const [isFullscreen, setIsFullscreen] = useState(false);
  const { status } = useEvent(player, 'statusChange', { status: player.status });

  useEffect(() => assign(player, { muted }), [player, muted]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
    // Also once it is loaded: before that some systems forget the wish.
  }, [player, paused, status]);
  useImperativeHandle(
    ref,
    () => ({
      seek(seconds) {
        assign(player, { currentTime: seconds });
        // At its end an iPhone's video has stopped.
        if (!paused) player.play();
      },
      toggleFullscreen() {
        // An iPhone takes its controls along as they are, and among them is the only way out.
        if (IS_IOS) setIsFullscreen(true);
        else void view.current?.enterFullscreen();
      },
    }),
    [player, paused],
  );

  useEffect(() => {
    if (isFullscreen) void view.current?.enterFullscreen();
  }, [isFullscreen]);

  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks }) => {
    const { width = 0, height = 0 } = availableVideoTracks[0]?.size ?? {};
    props.onLoad?.({ duration, width, height });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'playingChange', () => {
    // A look at another app stops it, or a call. While it only waits for its next piece, it still is to play.
    if (player.status !== 'readyToPlay' || (!player.playing && isAtEnd(player))) return;
    props.onPlayingChange?.(player.playing);
  });
  useEventListener(player, 'statusChange', ({ error }) => {
    if (error) props.onError?.(error);
  });

  return (
    <NativeVideo
      ref={view}
      accessibilityLabel={label}
      contentFit={resizeMode}
      nativeControls={isFullscreen}
      onFullscreenEnter={() => {
        letTurn(true);
        props.onFullscreenChange?.(true);
      }}
      onFullscreenExit={() => {
        letTurn(false);
        setIsFullscreen(false);
        props.onFullscreenChange?.(false);
      }}
      player={player}
      style={style}
    />
  );
}
