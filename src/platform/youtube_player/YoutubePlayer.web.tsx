import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { connectToYoutube, type YoutubeConnection } from './connectToYoutube';
import type { YoutubePlayerProps } from './youtubePlayerProps';

/** YouTube's player in a frame, steered by messages: none of its scripts runs in the app's page. */
export function YoutubePlayer(props: YoutubePlayerProps) {
  const { ref, label = 'YouTube' } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const connection = useRef<YoutubeConnection>(null);
  const [address] = useState(() => addressOf(props));
  const tell = useEffectEvent(props.onStateChange ?? (() => undefined));

  useEffect(() => {
    if (!frame.current) return undefined;
    const connected = connectToYoutube(frame.current, state => tell(state));
    connection.current = connected;
    return connected.end;
  }, []);

  useImperativeHandle(ref, () => {
    const info = () => connection.current?.info;
    const command = (name: string, ...values: unknown[]) =>
      connection.current?.command(name, values);
    return {
      load: (videoId, startSeconds) => command('loadVideoById', { videoId, startSeconds }),
      seek: seconds => command('seekTo', seconds, true),
      play: () => command('playVideo'),
      pause: () => command('pauseVideo'),
      getCurrentTime: async () => info()?.currentTime ?? 0,
      getDuration: async () => info()?.duration ?? 0,
    };
  }, []);

  return (
    <iframe
      ref={frame}
      src={address}
      title={label}
      allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
      allowFullScreen
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}

function addressOf({ site, videoId, startAt, isAutoPlay, withCaptions }: YoutubePlayerProps) {
  const query = new URLSearchParams({
    enablejsapi: '1',
    origin: location.origin,
    playsinline: '1',
    rel: '0',
    start: String(Math.floor(startAt ?? 0)),
    autoplay: isAutoPlay ? '1' : '0',
    ...(withCaptions && { cc_load_policy: '1' }),
  });
  return `${site}/embed/${encodeURIComponent(videoId)}?${query}`;
}
