import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SubtitlesLine } from '@/data/content/records/veskRecords';
import type { VideoViewProps } from '@/platform/video_view/videoViewProps';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { formatSubtitles, type TimedSubtitlesLine } from './formatSubtitles';
import type { SharedValue } from '@/platform/lifecycle/sharedValue';

interface Props {
  position: SharedValue<number>;
  /** In pixels, 0 until it is known. */
  film: Size;
  resizeMode?: VideoViewProps['resizeMode'];
  lines: readonly SubtitlesLine[];
  aboveControls: boolean;
  withSampleLine?: boolean;
}

/** What is said at this moment, over the lower part of the picture. */
export function Subtitles(props: Props) {
  const { position, lines, film, resizeMode, aboveControls, withSampleLine } = props;
  const [stage, setStage] = useState<Size>({ width: 0, height: 0 });
  const timed = useMemo(() => formatSubtitles(lines), [lines]);
  const text = position.useOf(seconds =>
    withSampleLine && seconds === 0 ? (timed[0]?.line ?? '') : findLine(timed, seconds),
  );
  const picture = resizeMode === 'cover' ? stage : fitInto(stage, film);
  const bottom = (stage.height - picture.height) / 2 + 0.05 * picture.height;
  return (
    <View onLayout={({ nativeEvent }) => setStage(nativeEvent.layout)} style={styles.stage}>
      {text !== '' && (
        <View
          style={[
            styles.box,
            {
              bottom: aboveControls ? Math.max(bottom, CONTROLS) : bottom,
              maxWidth: Math.min(picture.width - 2 * MARGIN, WIDEST),
            },
          ]}
        >
          <Text style={styles.text}>{text}</Text>
        </View>
      )}
    </View>
  );
}

interface Size {
  width: number;
  height: number;
}

/** The part of the stage that the picture fills when it is shown whole. */
function fitInto(stage: Size, film: Size): Size {
  if (!film.width || !film.height) return stage;
  const scale = Math.min(stage.width / film.width, stage.height / film.height);
  return { width: film.width * scale, height: film.height * scale };
}

/** Room of the controls at the lower edge, of the sides, and the longest line that is easy to read; in points. */
const CONTROLS = 84;
const MARGIN = 12;
const WIDEST = 640;

/** Times count in tenths of a second, and neither end of a line belongs to it. */
function findLine(lines: readonly TimedSubtitlesLine[], seconds: number) {
  const clock = Math.floor(seconds * 10) / 10;
  return lines.find(({ startTime, endTime }) => startTime < clock && clock < endTime)?.line ?? '';
}

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, alignItems: 'center', pointerEvents: 'none' },
  box: {
    position: 'absolute',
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
