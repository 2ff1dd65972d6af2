import Maximize from 'lucide-react-native/icons/maximize';
import Minimize from 'lucide-react-native/icons/minimize';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import Volume2 from 'lucide-react-native/icons/volume-2';
import VolumeX from 'lucide-react-native/icons/volume-x';
import type { LucideIcon } from 'lucide-react-native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type GestureResponderEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { inBrowser } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { playerTimeTimeConvertor } from './playerTimeTimeConvertor';
import type { VideoPlayerProps } from './mediaViewerProps';
import type { SharedValue } from '@/platform/lifecycle/sharedValue';
import type { useVideo } from './useVideo';

type Controls = Pick<
  VideoPlayerProps,
  'disablePlayPause' | 'disableSeekbar' | 'disableVolume' | 'disableFullscreen' | 'disableTimer'
>;

interface Props extends Controls {
  player: ReturnType<typeof useVideo>;
}

export const hasControls = (hidden: Controls) =>
  !hidden.disablePlayPause ||
  !hidden.disableSeekbar ||
  !hidden.disableVolume ||
  !hidden.disableFullscreen ||
  !hidden.disableTimer;

/** The bar at the lower edge of the picture. */
export function VideoControls({ player, ...hidden }: Props) {
  const { t } = useTranslation();
  const { position, duration, paused, muted, isFullscreen } = player;
  const [width, setWidth] = useState(0);
  const isNarrow = width < ONE_LINE;
  const seekBar = !hidden.disableSeekbar && (
    <SeekBar position={position} duration={duration} onSeek={player.seek} />
  );
  return (
    <View
      // Players look the same in every language.
      {...(inBrowser && ({ dir: 'ltr' } as ViewProps))}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.bar}
    >
      {isNarrow && seekBar}
      <View style={styles.line}>
        {!hidden.disablePlayPause && (
          <Control
            icon={paused ? Play : Pause}
            label={t(paused ? 'player.play' : 'player.pause')}
            onPress={paused ? player.play : player.pause}
          />
        )}
        {!hidden.disableTimer && (
          <Timer position={position} duration={isNarrow ? undefined : duration} />
        )}
        <View style={styles.space}>{!isNarrow && seekBar}</View>
        {!hidden.disableVolume && (
          <Control
            icon={muted ? VolumeX : Volume2}
            label={t(muted ? 'player.soundOn' : 'player.soundOff')}
            onPress={player.toggleSound}
          />
        )}
        {!hidden.disableFullscreen && (
          <Control
            icon={isFullscreen ? Minimize : Maximize}
            label={t(isFullscreen ? 'player.exitFullscreen' : 'player.fullscreen')}
            onPress={player.toggleFullscreen}
          />
        )}
      </View>
    </View>
  );
}

interface ControlProps {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
}

const Control = ({ icon: Icon, label, onPress }: ControlProps) => (
  <Touchable accessibilityLabel={label} hitSlop={4} onPress={onPress} style={styles.control}>
    <Icon color={colors.white} size={20} />
  </Touchable>
);

interface TimerProps {
  position: SharedValue<number>;
  /** Left out where there is no room for it. */
  duration?: number;
}

function Timer({ position, duration }: TimerProps) {
  const time = position.useOf(playerTimeTimeConvertor);
  return (
    <Text numberOfLines={1} style={styles.time}>
      {duration === undefined ? time : `${time} / ${playerTimeTimeConvertor(duration)}`}
    </Text>
  );
}

/** Narrower bars have the seek bar in a line of its own, in points. */
const ONE_LINE = 260;

interface SeekProps {
  position: SharedValue<number>;
  /** In seconds. */
  duration: number;
  onSeek: (seconds: number) => void;
}

/** The arrow keys go so many seconds. */
const STEP = 5;

function SeekBar({ position, duration, onSeek }: SeekProps) {
  const { t } = useTranslation();
  const [width, setWidth] = useState(0);
  const seconds = position.useOf(at => Math.round(at * 10) / 10);
  const share = duration > 0 ? Math.min(1, seconds / duration) : 0;

  const seek = (to: number) => onSeek(Math.min(duration, Math.max(0, to)));
  const seekTo = ({ nativeEvent }: GestureResponderEvent) => {
    if (width > 0) seek((nativeEvent.locationX / width) * duration);
  };
  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    const step = { ArrowRight: STEP, ArrowUp: STEP, ArrowLeft: -STEP, ArrowDown: -STEP }[event.key];
    if (!step) return;
    event.preventDefault();
    seek(seconds + step);
  };
  return (
    <View
      {...({ onKeyDown } as ViewProps)}
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={t('player.position')}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        seek(seconds + (nativeEvent.actionName === 'increment' ? STEP : -STEP))
      }
      aria-valuemin={0}
      aria-valuemax={Math.round(duration)}
      aria-valuenow={Math.round(seconds)}
      aria-valuetext={playerTimeTimeConvertor(seconds)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={seekTo}
      onResponderMove={seekTo}
      style={styles.area}
    >
      <View style={styles.track}>
        <View style={[styles.played, { width: `${share * 100}%` }]} />
      </View>
      <View style={[styles.thumb, { start: share * width - THUMB / 2 }]} />
    </View>
  );
}

const THUMB = 12;

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: radii.card,
    backgroundColor: tones.stage,
    ...(!inBrowser && { direction: 'ltr' }),
  },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 36, gap: 4 },
  space: { flex: 1, marginHorizontal: 6 },
  control: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  time: { color: colors.white, fontSize: fontSizes.s12, fontVariant: ['tabular-nums'] },
  area: {
    height: 24,
    justifyContent: 'center',
    borderRadius: 4,
    cursor: 'pointer',
    touchAction: 'none',
  } as object,
  track: {
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.lightBackground2,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  played: { height: '100%', backgroundColor: colors.primaryBlue },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: colors.white,
    pointerEvents: 'none',
  },
});
