import Music from 'lucide-react-native/icons/music';
import Play from 'lucide-react-native/icons/play';
import X from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { RangeSlider } from '@/ui/range_slider/RangeSlider';
import { playerTimeTimeConvertor } from '@/shared/media/players/playerTimeTimeConvertor';
import { filmFrames } from '@/platform/clip_export/filmFrames';
import { trimClip } from '@/platform/clip_export/trimClip';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { soundPlayer } from '@/platform/sound_player/soundPlayer';
import { VideoView } from '@/platform/video_view/VideoView';
import type { VideoHandle } from '@/platform/video_view/videoViewProps';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Looping } from '@/ui/looping/Looping';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';
import type { Clip } from './clip';
import { EditorButton } from '../EditorButton';
import { EditorScreen, editorText } from '../EditorScreen';

interface Props {
  clip: Clip;
  /** Something lies over it: nothing plays on. */
  isHeld: boolean;
  onLoad: (sizes: Pick<Clip, 'duration' | 'width' | 'height'>) => void;
  onTrim: (start: number, end: number) => void;
  onMusic: () => void;
  onNoMusic: () => void;
  onDone: () => void;
  onLeave: () => void;
}

const FRAMES = 8;
/** The shortest video that can be cut out, in seconds. */
const SHORTEST = 1;

/** Shows the clip, and chooses the part of it that becomes the video. */
export function ClipTrim(props: Props) {
  const { clip, isHeld, onLoad, onTrim, onMusic, onNoMusic, onDone, onLeave } = props;
  const { t } = useTranslation();
  const { address, duration, start, end, music } = clip;
  const video = useRef<VideoHandle>(null);
  const [isPaused, setIsPaused] = useState(false);
  const [isBroken, setIsBroken] = useState(false);
  const isLoaded = duration > 0;

  // Without pictures the strip works all the same.
  const read = () => filmFrames(address, duration, FRAMES);
  const frames = useLoaded(isLoaded && trimClip ? address : undefined, read)?.value ?? [];

  const isPlaying = isLoaded && !isPaused && !isHeld && !isBroken;
  const position = useRef(0);
  const uri = music?.uri;
  const playMusic = () => {
    if (uri) soundPlayer.play(uri, Math.max(0, position.current - start));
  };
  const beginMusic = useEffectEvent(playMusic);
  useEffect(() => {
    if (!uri || !isPlaying) return;
    beginMusic();
    return () => soundPlayer.stop();
  }, [uri, isPlaying]);

  const seek = (seconds: number) => {
    video.current?.seek(seconds);
    position.current = seconds;
    if (isPlaying) playMusic();
  };
  const rewind = () => seek(start);
  const time = playerTimeTimeConvertor;
  return (
    <EditorScreen
      onLeave={onLeave}
      action={
        <GenericButton
          content={t('clipEditor.done')}
          dataSet={{ cy: 'clip-editor-done' }}
          disabled={!isLoaded || isBroken}
          onPress={onDone}
        />
      }
    >
      <Touchable
        accessibilityLabel={t(isPaused ? 'clipEditor.play' : 'clipEditor.pause')}
        onPress={() => setIsPaused(!isPaused)}
        style={styles.stage}
      >
        <VideoView
          ref={video}
          onEnd={rewind}
          onError={() => setIsBroken(true)}
          onLoad={sizes => {
            onLoad(sizes);
            if (start) rewind();
          }}
          onProgress={seconds => {
            position.current = seconds;
            if (end && seconds >= end) rewind();
          }}
          // A look at another app stops it, too.
          onPlayingChange={plays => isHeld || setIsPaused(!plays)}
          onRefused={() => setIsPaused(true)}
          paused={isPaused || isHeld}
          source={address}
          style={styles.video}
        />
        {isPaused && !isBroken && (
          <View style={styles.play}>
            <Play color={colors.white} fill={colors.white} size={32} />
          </View>
        )}
        {(isBroken || (isLoaded && clip.width === 0)) && (
          <Text style={styles.notice}>
            {t(isBroken ? 'clipEditor.broken' : 'clipEditor.noPreview')}
          </Text>
        )}
      </Touchable>
      {isLoaded && trimClip && (
        <View style={styles.trim}>
          <RangeSlider
            color={colors.primaryBlue}
            formatValue={time}
            labels={[t('clipEditor.start'), t('clipEditor.end')]}
            max={duration}
            minGap={Math.min(1, SHORTEST / duration)}
            onChange={range => {
              onTrim(...range);
              seek(range[0]);
            }}
            range={[start, end]}
          >
            <View style={styles.film}>
              {frames.length === 0 && (
                <Looping isReturning duration={900} opacity={0.4} style={styles.frame}>
                  <View style={styles.developing} />
                </Looping>
              )}
              {frames.map((uri, index) => (
                <Image key={index} source={{ uri }} style={styles.frame} />
              ))}
            </View>
          </RangeSlider>
          <Text style={styles.time}>{`${time(start)} – ${time(end)}`}</Text>
          <View style={styles.music}>
            <Touchable onPress={onMusic} style={styles.track}>
              <Music color={colors.white} size={18} />
              <Text numberOfLines={1} style={styles.trackName}>
                {music?.name ?? t('clipEditor.music')}
              </Text>
            </Touchable>
            {music && (
              <EditorButton
                icon={X}
                size={18}
                label={t('clipEditor.noMusic')}
                onPress={onNoMusic}
              />
            )}
          </View>
        </View>
      )}
    </EditorScreen>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  video: { ...StyleSheet.absoluteFill },
  play: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: 4,
    borderRadius: radii.pill,
    backgroundColor: colors.transparentBlack2,
  },
  notice: { ...editorText, maxWidth: 280 },
  trim: { gap: 10, width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: 16 },
  film: { flex: 1, flexDirection: 'row' },
  frame: { flex: 1 },
  /** Until the frames are there. */
  developing: { flex: 1, backgroundColor: colors.gray12 },
  time: { color: colors.white, fontSize: fontSizes.s14, textAlign: 'center' },
  music: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  track: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 16,
    borderRadius: radii.pill,
    backgroundColor: colors.gray12,
  },
  trackName: { flexShrink: 1, color: colors.white, fontSize: fontSizes.s14 },
});
