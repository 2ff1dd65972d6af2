import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SubtitlesLine } from '@/data/content/records/veskRecords';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { formatSubtitles, type TimedSubtitlesLine } from './formatSubtitles';
import type { PlayerPosition } from './playerPosition';

interface Props {
  position: PlayerPosition;
  lines: readonly SubtitlesLine[];
  aboveControls: boolean;
  withSampleLine?: boolean;
}

/** What is said at this moment, over the lower part of the picture. */
export function Subtitles({ position, lines, aboveControls, withSampleLine }: Props) {
  const timed = useMemo(() => formatSubtitles(lines), [lines]);
  const text = position.useOf(seconds =>
    withSampleLine && seconds === 0 ? (timed[0]?.line ?? '') : findLine(timed, seconds),
  );
  if (!text) return null;
  return (
    <View style={[styles.place, aboveControls && styles.raised]}>
      <View style={styles.box}>
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  );
}

/** Times count in tenths of a second, and neither end of a line belongs to it. */
export function findLine(lines: readonly TimedSubtitlesLine[], seconds: number) {
  const clock = Math.floor(seconds * 10) / 10;
  return lines.find(({ startTime, endTime }) => startTime < clock && clock < endTime)?.line ?? '';
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: '5%',
    start: 0,
    end: 0,
    alignItems: 'center',
    paddingHorizontal: 12,
    pointerEvents: 'none',
  },
  raised: { bottom: 84 },
  box: {
    maxWidth: 640,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: tones.stage,
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
    textAlign: 'center',
    textShadowColor: colors.black,
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 1,
  },
});
