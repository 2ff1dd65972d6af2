import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView as NativeVideo, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoViewProps } from './videoViewProps';

const assign = (player: VideoPlayer, fields: Partial<VideoPlayer>) =>
  void Object.assign(player, fields);

/** A video without any controls; its owner draws them. */
export function VideoView(props: VideoViewProps) {
  const { ref, source, paused, muted = false, resizeMode = 'contain', label, style } = props;
  const view = useRef<NativeVideo>(null);
  const player = useVideoPlayer(source, created => {
    created.timeUpdateEventInterval = 0.25;
  });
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
      seek: seconds => assign(player, { currentTime: seconds }),
      toggleFullscreen: () => void view.current?.enterFullscreen(),
    }),
    [player],
  );

  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks }) => {
    const { width = 0, height = 0 } = availableVideoTracks[0]?.size ?? {};
    props.onLoad?.({ duration, width, height });
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress?.(currentTime));
  useEventListener(player, 'playToEnd', () => props.onEnd?.());
  useEventListener(player, 'statusChange', ({ error }) => {
    if (error) props.onError?.(error);
  });

  return (
    <NativeVideo
      ref={view}
      accessibilityLabel={label}
      contentFit={resizeMode}
      nativeControls={false}
      onFullscreenEnter={() => props.onFullscreenChange?.(true)}
      onFullscreenExit={() => {
        props.onFullscreenChange?.(false);
        props.onPlayingChange?.(player.playing);
      }}
      player={player}
      style={style}
    />
  );
}
