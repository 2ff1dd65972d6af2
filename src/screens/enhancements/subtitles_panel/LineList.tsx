import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { saveIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { introSubtitlesLinesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { SubtitlesLine } from '@/data/content/records/veskRecords';
import { keptLinesSelector } from '@/data/content/subtitles/keptLinesSelector';
import { onBackground } from '@/platform/lifecycle/onBackground';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { inBrowser } from '@/platform/os';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import type { TimedSubtitlesLine } from '@/shared/media/players/formatSubtitles';
import { calcHeight } from '@/ui/scaling/scaling';
import type { RootState } from '@/root/store/rootReducer';
import { LineCard } from './LineCard';

/** Saves corrected lines one by one. */
function useLineSaves(shown: SubtitlesLine[]) {
  const dispatch = useDispatch();
  const { id, lines } = useSelector(introSubtitlesLinesSelector) ?? {};
  const kept = useSelector((state: RootState) => keptLinesSelector(state, id));
  const stored = useMemo(() => new Map(lines?.map(({ num, line }) => [num, line])), [lines]);
  const isTyped = ({ num, line }: SubtitlesLine) =>
    stored.has(num) && line !== (kept.get(num)?.line ?? stored.get(num));
  useAskBeforeLeaving(shown.some(isTyped));

  const save = (line: SubtitlesLine) => {
    if (id === undefined || !isTyped(line)) return;
    const { num, time_line } = line;
    dispatch(
      saveIntroSubtitlesLines({ subtitlesId: id, lines: [{ line: line.line, time_line, num }] }),
    );
  };
  // Fields on phones don't tell that the app was left.
  const saveTyped = useEffectEvent(() => shown.forEach(save));
  useEffect(() => onBackground(() => saveTyped()), []);
  return { save, kept };
}

export interface LineListProps {
  lines: TimedSubtitlesLine[];
  /** As they were when they were first loaded. */
  initialLines: TimedSubtitlesLine[];
  /** The number of the line that is being said. */
  currentNum?: number;
  isPlaying: boolean;
  /** The creator looks for something: the video has to wait. */
  onScroll: () => void;
  onSelect: (line: TimedSubtitlesLine) => void;
  onChangeLine: (line: TimedSubtitlesLine) => void;
}

// On phones the first tap on a line counts although it also puts the keyboard away.
const taps = inBrowser ? {} : ({ keyboardShouldPersistTaps: 'handled' } as const);

/** Follows the video while it plays. */
export function LineList({
  lines,
  initialLines,
  currentNum,
  isPlaying,
  onScroll,
  onSelect,
  onChangeLine,
}: LineListProps) {
  const { bottom } = useSafeAreaInsets();
  const list = useRef<LegendListRef>(null);
  const { save, kept } = useLineSaves(lines);
  const initialTexts = useMemo(
    () => new Map(initialLines.map(({ num, line }) => [num, line])),
    [initialLines],
  );

  const indexOf = (num?: number) => lines.findIndex(line => line.num === num);
  const follow = useEffectEvent((num: number) => {
    const index = indexOf(num);
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: true });
  });
  useEffect(() => {
    if (isPlaying && currentNum !== undefined) follow(currentNum);
  }, [isPlaying, currentNum]);

  // The cards keep these for good, so that a key stroke draws one of them.
  const latest = useRef({ save, onSelect, onChangeLine });
  useEffect(() => {
    latest.current = { save, onSelect, onChangeLine };
  });
  const handlers = useMemo(
    () => ({
      onSave: (line: TimedSubtitlesLine) => latest.current.save(line),
      onSelect: (line: TimedSubtitlesLine) => latest.current.onSelect(line),
      onChange: (line: TimedSubtitlesLine) => latest.current.onChangeLine(line),
    }),
    [],
  );

  // By finger or by wheel.
  const scrolling = { onTouchMove: onScroll, ...(inBrowser && { onWheel: onScroll }) };
  return (
    <View {...scrolling} style={styles.list}>
      <LegendList
        ref={list}
        data={lines}
        extraData={[currentNum, kept]}
        keyExtractor={({ num }) => String(num)}
        estimatedItemSize={ESTIMATED_HEIGHT}
        initialScrollIndex={Math.max(0, indexOf(currentNum))}
        {...taps}
        recycleItems={false}
        renderItem={({ item }) => (
          <LineCard
            line={item}
            isCurrent={item.num === currentNum}
            isEdited={item.line !== initialTexts.get(item.num)}
            isUnsaved={kept.get(item.num)?.failure !== undefined}
            {...handlers}
          />
        )}
        contentContainerStyle={{ paddingBottom: bottom + calcHeight(16) }}
        style={styles.list}
      />
    </View>
  );
}

const ESTIMATED_HEIGHT = calcHeight(100);

const styles = StyleSheet.create({ list: { flex: 1 } });
