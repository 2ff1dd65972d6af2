import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { inBrowser } from '@/platform/os';
import type { TimedSubtitlesLine } from '@/shared/media/players/formatSubtitles';
import { calcHeight } from '@/ui/scaling/scaling';
import { LineCard } from './LineCard';
import type { LineEdits } from './useLineEdits';

export interface LineListProps {
  edits: LineEdits;
  /** The number of the line that is being said. */
  currentNum?: number;
  isPlaying: boolean;
  /** The creator looks for something: the video has to wait. */
  onScroll: () => void;
  onSelect: (line: TimedSubtitlesLine) => void;
}

// On phones the first tap on a line counts although it also puts the keyboard away.
const taps = inBrowser ? {} : ({ keyboardShouldPersistTaps: 'handled' } as const);

/** Follows the video while it plays. */
export function LineList({ edits, currentNum, isPlaying, onScroll, onSelect }: LineListProps) {
  const { bottom } = useSafeAreaInsets();
  const list = useRef<LegendListRef>(null);
  const { lines = [], isEdited, isRefused } = edits;

  const indexOf = (num?: number) => lines.findIndex(line => line.num === num);
  const follow = useEffectEvent((num: number) => {
    const index = indexOf(num);
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: true });
  });
  useEffect(() => {
    if (isPlaying && currentNum !== undefined) follow(currentNum);
  }, [isPlaying, currentNum]);

  // The cards keep these for good, so that a key stroke draws one of them.
  const latest = useRef({ edits, onSelect });
  useEffect(() => {
    latest.current = { edits, onSelect };
  });
  const handlers = useMemo(
    () => ({
      onSave: (line: TimedSubtitlesLine) => latest.current.edits.save(line),
      onSelect: (line: TimedSubtitlesLine) => latest.current.onSelect(line),
      onChange: (line: TimedSubtitlesLine) => latest.current.edits.change(line),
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
        extraData={[currentNum, edits]}
        keyExtractor={({ num }) => String(num)}
        estimatedItemSize={ESTIMATED_HEIGHT}
        initialScrollIndex={Math.max(0, indexOf(currentNum))}
        {...taps}
        recycleItems={false}
        renderItem={({ item }) => (
          <LineCard
            line={item}
            isCurrent={item.num === currentNum}
            isEdited={isEdited(item)}
            isUnsaved={isRefused(item)}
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
