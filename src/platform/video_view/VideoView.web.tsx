import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { VideoViewProps } from './videoViewProps';

/**
 * The length of a browser's video in seconds. Recorded files don't know theirs before their end has
 * been looked for.
 */
async function lengthOf(video: HTMLVideoElement): Promise<number> {
  if (video.duration !== Infinity) return video.duration || 0;
  await new Promise<void>(resolve => {
    const look = () => {
      if (video.duration === Infinity) return;
      video.removeEventListener('durationchange', look);
      resolve();
    };
    video.addEventListener('durationchange', look);
    video.currentTime = 1e9;
  });
  const { duration } = video;
  video.currentTime = 0;
  return duration;
}

export function VideoView(props: VideoViewProps) {
  const { ref, source, paused, muted = false, resizeMode = 'contain', label, style } = props;
  const video = useRef<HTMLVideoElement>(null);
  /** The source whose length is known: looking for it moves the position about. */
  const [loaded, setLoaded] = useState<string>();
  const isReady = loaded === source;

  const start = () => {
    video.current?.play().catch((error: DOMException) => {
      // An interrupted start is no refusal.
      if (error.name === 'NotAllowedError') props.onRefused?.();
    });
  };
  const play = useEffectEvent(start);
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (!video.current) return;
      video.current.currentTime = seconds;
      // At its end a video has stopped.
      if (!paused) start();
    },
    toggleFullscreen() {
      if (video.current) toggleFullscreen(video.current);
    },
  }));

  useEffect(() => {
    if (!loaded) return;
    if (paused) video.current?.pause();
    else play();
  }, [paused, loaded]);

  useEffect(() => {
    const element = video.current;
    return () => {
      // Browsers go on loading a video that has left the page.
      element?.removeAttribute('src');
      element?.load();
    };
  }, []);

  const tellFullscreen = useEffectEvent(() => {
    const { fullscreenElement } = document;
    props.onFullscreenChange?.(fullscreenElement?.contains(video.current) ?? false);
  });
  useEffect(() => {
    const tell = () => tellFullscreen();
    document.addEventListener('fullscreenchange', tell);
    return () => document.removeEventListener('fullscreenchange', tell);
  }, []);

  const load = async (element: HTMLVideoElement) => {
    const duration = await lengthOf(element);
    setLoaded(source);
    props.onLoad?.({ duration, width: element.videoWidth, height: element.videoHeight });
  };

  return (
    <View style={style}>
      <video
        ref={video}
        aria-label={label}
        muted={muted}
        playsInline
        preload="auto"
        src={source}
        style={{ ...StyleSheet.flatten(styles.video), objectFit: resizeMode }}
        onLoadedMetadata={({ currentTarget }) => void load(currentTarget)}
        onTimeUpdate={({ currentTarget }) =>
          isReady && props.onProgress?.(currentTarget.currentTime)
        }
        onPlay={() => props.onPlayingChange?.(true)}
        // At its end a video stops as well.
        onPause={({ currentTarget }) => !currentTarget.ended && props.onPlayingChange?.(false)}
        onEnded={() => isReady && props.onEnd?.()}
        onError={({ currentTarget }) => props.onError?.(currentTarget.error)}
      />
    </View>
  );
}

function toggleFullscreen(video: HTMLVideoElement & { webkitEnterFullscreen?: () => void }) {
  const stage = video.closest('[data-video-stage]') ?? video;
  // Without it, as on iPhones, only the video itself can fill the screen.
  if (!stage.requestFullscreen) video.webkitEnterFullscreen?.();
  else if (document.fullscreenElement) void document.exitFullscreen();
  else void stage.requestFullscreen().catch(() => undefined);
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
