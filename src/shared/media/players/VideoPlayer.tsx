import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { VideoView } from '@/platform/video_view/VideoView';
import { videoStage } from '@/platform/video_view/videoViewProps';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import type { VideoPlayerProps } from './mediaViewerProps';
import { PlayCircleIcon } from './PlayCircleIcon';
import { PlayerNotice } from './PlayerNotice';
import { Subtitles } from './Subtitles';
import { useControlsVisibility } from './useControlsVisibility';
import { useVideo } from './useVideo';
import { hasControls, VideoControls } from './VideoControls';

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

  const withControls = hasControls(props);

  const press = () => {
    wake();
    if (!props.tapAnywhereToPause) return;
    if (paused) player.play();
    else player.pause();
  };

  if (status === 'failed') return <PlayerNotice>{t('player.failed')}</PlayerNotice>;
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
          player.events.onLoad?.(details);
        }}
        onError={() => setStatus('failed')}
      />
      {/* The buttons say the same to screen readers and to the keyboard. */}
      <Pressable aria-hidden focusable={false} onPress={press} style={StyleSheet.absoluteFill} />
      {status === 'loading' && (
        <View style={styles.middle}>
          <ActivityIndicator color={colors.white} size="large" />
        </View>
      )}
      {props.lines && (
        <Subtitles
          aboveControls={isShown && withControls}
          position={player.position}
          lines={props.lines}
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

const styles = StyleSheet.create({
  stage: { flex: 1, alignSelf: 'stretch', backgroundColor: colors.black, overflow: 'hidden' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  play: { borderRadius: PLAY / 2 },
  controls: { position: 'absolute', start: 8, end: 8, bottom: 8 },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
