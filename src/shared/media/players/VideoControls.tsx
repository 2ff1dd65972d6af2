import Maximize from 'lucide-react-native/icons/maximize';
import Minimize from 'lucide-react-native/icons/minimize';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import Volume2 from 'lucide-react-native/icons/volume-2';
import VolumeX from 'lucide-react-native/icons/volume-x';
import type { LucideIcon } from 'lucide-react-native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { inBrowser } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { playerTimeTimeConvertor } from './playerTimeTimeConvertor';
import type { VideoPlayerProps } from './mediaViewerProps';
import type { SharedValue } from '@/platform/lifecycle/sharedValue';
import { SeekBar } from './SeekBar';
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
});
