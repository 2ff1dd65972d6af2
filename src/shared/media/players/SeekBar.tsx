import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { colors } from '@/ui/theme/theme';
import type { SharedValue } from '@/platform/lifecycle/sharedValue';
import { playerTimeTimeConvertor } from './playerTimeTimeConvertor';

interface Props {
  position: SharedValue<number>;
  /** In seconds. */
  duration: number;
  onSeek: (seconds: number) => void;
}

/** The arrow keys go so many seconds. */
const STEP = 5;

export function SeekBar({ position, duration, onSeek }: Props) {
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
