import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';
import { VideoView } from '@/platform/video_view/VideoView';
import { videoStage } from '@/platform/video_view/videoViewProps';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { PlayerNotice } from './PlayerNotice';
import { Subtitles } from './Subtitles';
import { hasControls, VideoControls } from './VideoControls';
import type { VideoPlayerProps } from './mediaViewerProps';
import { useVideo } from './useVideo';

interface Props extends VideoPlayerProps {
  source: string;
}

/** One video file with its controls and captions. */
export function VideoPlayer({ source, ...props }: Props) {
  const { t } = useTranslation();
  const player = useVideo(props);
  const { paused, isRefused } = player;
  const { isShown, wake } = useControlsVisibility(paused);
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [film, setFilm] = useState({ width: 0, height: 0 });

  const withControls = hasControls(props);

  const press = () => {
    wake();
    if (!props.tapAnywhereToPause) return;
    if (paused) player.play();
    else player.pause();
  };

  if (status === 'failed') {
    return <PlayerNotice>{props.unplayableText ?? t('player.failed')}</PlayerNotice>;
  }
  return (
    <View dataSet={videoStage} onPointerMove={wake} style={styles.stage}>
      <VideoView
        key={player.build}
        {...player.events}
        ref={player.video}
        source={source}
        paused={paused}
        muted={player.muted}
        resizeMode={props.resizeMode}
        label={t('player.video')}
        style={StyleSheet.absoluteFill}
        onLoad={details => {
          setStatus('ready');
          setFilm(details);
          player.events.onLoad?.(details);
        }}
        onError={() => setStatus('failed')}
      />
      {/* The buttons say the same to screen readers and to the keyboard. */}
      <Pressable aria-hidden tabIndex={-1} onPress={press} style={StyleSheet.absoluteFill} />
      {status === 'loading' && (
        <View style={styles.middle}>
          <ActivityIndicator color={colors.white} size="large" />
        </View>
      )}
      {props.lines && (
        <Subtitles
          aboveControls={isShown && withControls}
          position={player.position}
          film={film}
          resizeMode={props.resizeMode}
          lines={props.lines}
          withSampleLine={props.withSampleLine}
        />
      )}
      {status === 'ready' && paused && (props.withPlayButton || isRefused) && (
        <View style={styles.middle}>
          <Touchable
            accessibilityLabel={t('player.play')}
            onPress={player.play}
            style={styles.play}
          >
            <PlayCircleIcon width={PLAY} height={PLAY} />
          </Touchable>
        </View>
      )}
      {withControls && (
        <View
          // Out of sight, but in reach of the keyboard, which brings them back.
          onFocus={wake}
          style={[styles.controls, !isShown && styles.hidden]}
        >
          <VideoControls player={player} {...props} />
        </View>
      )}
    </View>
  );
}

const PLAY = calcWidth(60);

/** The face of the large play button. */
const PlayCircleIcon = (props: SvgProps) => (
  <Svg width={49} height={49} viewBox="0 0 49 49" fill="none" {...props}>
    <Circle cx={24.5} cy={24.5} r={23} fill={colors.white} fillOpacity={0.3} />
    <Circle cx={24.5} cy={24.5} r={23} stroke={colors.white} strokeWidth={3} />
    <Path
      d="M20 16.6v15.8c0 1 1 1.6 1.9 1.1l13-7.9c.8-.5.8-1.7 0-2.2l-13-7.9c-.8-.5-1.9.1-1.9 1.1Z"
      fill={colors.white}
    />
  </Svg>
);

const SHOWN_MS = 2500;

/** Controls stay while the video stands still, and for a moment after each sign of life. */
function useControlsVisibility(paused: boolean) {
  const [signs, setSigns] = useState(0);
  const [isQuiet, setIsQuiet] = useState(false);

  useEffect(() => {
    if (paused) return undefined;
    const timer = setTimeout(() => setIsQuiet(true), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [paused, signs]);

  const wake = () => {
    setIsQuiet(false);
    setSigns(before => before + 1);
  };
  return { isShown: paused || !isQuiet, wake };
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignSelf: 'stretch', backgroundColor: colors.black, overflow: 'hidden' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // Dark, or it couldn't be seen on a white film.
  play: { borderRadius: PLAY / 2, backgroundColor: tones.stage },
  controls: { position: 'absolute', start: 8, end: 8, bottom: 8 },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
