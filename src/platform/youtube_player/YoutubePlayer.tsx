import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import YoutubeIframe, { type YoutubeIframeRef } from 'react-native-youtube-iframe';
import type { EYoutubeState, YoutubePlayerProps } from './youtubePlayerProps';

/**
 * Android hands orders to the document, and the package's page hears them at its window. Given twice, as neither
 * moment is sure to come before the first order; the same listener counts once.
 */
const PASS_ON = `
  window.passOn = window.passOn || (({ data }) => window.dispatchEvent(new MessageEvent('message', { data })));
  document.addEventListener('message', window.passOn);
  true;`;

export function YoutubePlayer({
  ref,
  owner,
  videoId,
  startAt = 0,
  isAutoPlay = false,
  withCaptions = false,
  label,
  onStateChange,
}: YoutubePlayerProps) {
  const player = useRef<YoutubeIframeRef>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [video, setVideo] = useState({ videoId, startAt, number: 0 });
  const [isPlaying, setIsPlaying] = useState(isAutoPlay);

  useImperativeHandle(
    ref,
    () => ({
      load: (id, second) =>
        setVideo(({ number }) => ({ videoId: id, startAt: second, number: number + 1 })),
      seek: seconds => player.current?.seekTo(seconds, true),
      play: () => setIsPlaying(true),
      pause: () => setIsPlaying(false),
      getCurrentTime: async () => (await player.current?.getCurrentTime()) ?? 0,
      getDuration: async () => (await player.current?.getDuration()) ?? 0,
    }),
    [],
  );

  return (
    <View
      accessibilityLabel={label}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={styles.player}
    >
      {size.height > 0 && (
        <YoutubeIframe
          // Only a fresh player begins at another second.
          key={video.number}
          ref={player}
          forceAndroidAutoplay
          // The package's own page would come from its author's site.
          useLocalHTML
          baseUrlOverride={owner}
          height={size.height}
          width={size.width}
          initialPlayerParams={{
            start: video.startAt,
            showClosedCaptions: withCaptions,
            rel: false,
          }}
          onChangeState={(state: string) => {
            // What the user does with the player's own buttons counts as well.
            if (state === 'playing' || state === 'paused') setIsPlaying(state === 'playing');
            onStateChange?.(state as EYoutubeState);
          }}
          play={isPlaying}
          videoId={video.videoId}
          webViewProps={{
            injectedJavaScriptBeforeContentLoaded: PASS_ON,
            injectedJavaScript: PASS_ON,
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ player: { flex: 1, alignSelf: 'stretch' } });
