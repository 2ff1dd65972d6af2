import { createSelector } from '@reduxjs/toolkit';
import { memo, useEffect, useMemo, type KeyboardEvent, type PointerEvent } from 'react';
import { useSelector } from 'react-redux';
import { partsOf } from '@/data/video_editor/edits/partsOf';
import {
  ghostTimelineItemMetaSelector,
  isSplitModeSeletor,
  processingTimelineItemsSelector,
  recordingTimelineItemIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { editedTextId } from '@/screens/video_editor/canvas/canvasState';
import { writeInText } from '@/screens/video_editor/canvas/writeInText';
import { useEditorStore } from '@/screens/video_editor/edits/editorStore';
import { select, useSelection } from '@/screens/video_editor/edits/selection';
import { showItem } from '@/screens/video_editor/edits/showItem';
import { Clip } from './Clip';
import { findNeighbour } from '@/screens/video_editor/timeline/findNeighbour';
import { pressClip } from './pressClip';
import {
  ROW_HEIGHT,
  type TimelineParts,
  toRows,
} from '@/screens/video_editor/timeline/timelineLayout';
import { useRested } from '@/screens/video_editor/timeline/useRested';
import { useSelectedInSight } from '@/screens/video_editor/timeline/useSelectedInSight';
import type { TimelineView } from '@/screens/video_editor/timeline/useTimelineView';

interface Props {
  view: TimelineView;
  scale: number;
  getParts: () => TimelineParts;
}

interface Shown {
  id: string;
  row: number;
}

/** The items near what is in sight; looked for only when the film has changed. */
const shownSelector = ({ from, to, firstRow, lastRow }: TimelineView) =>
  createSelector([videoConfigSeletor], (config): Shown[] => {
    if (!config) return [];
    return toRows(config.timelineLayers).flatMap(({ timeline }, row) => {
      if (row < firstRow || row > lastRow) return [];
      return timeline.flatMap(id => {
        const item = config.itemsMap[id];
        return item && item.start < to && item.end > from ? { id, row } : [];
      });
    });
  });

const isSame = (a: Shown[], b: Shown[]) =>
  a.length === b.length &&
  a.every(({ id, row }, index) => b[index].id === id && b[index].row === row);

export const Clips = memo(({ view, scale, getParts }: Props) => {
  const store = useEditorStore();
  const shown = useSelector(
    useMemo(() => shownSelector(view), [view]),
    isSame,
  );
  const selection = useSelection();
  const draggedId = useSelector(ghostTimelineItemMetaSelector)?.timelineItemId;
  const recordedId = useSelector(recordingTimelineItemIdSelector);
  const steps = useSelector(processingTimelineItemsSelector);
  /** A group has those of its items: a sound that failed in there can be tried again nowhere else. */
  const findStep = (id: string) => {
    if (steps.length === 0) return undefined;
    const parts = partsOf(videoConfigSeletor(store.getState())?.itemsMap ?? {}, id);
    return steps.find(({ timelineItemId }) => parts.some(part => part.id === timelineItemId));
  };
  const press = (event: PointerEvent) => {
    const target = event.target as Element;
    const clip = target.closest<HTMLElement>('.tl-clip');
    if (!clip || target.closest('button') || event.button !== 0) return;
    pressClip(store, event.nativeEvent, clip, getParts());
  };

  /** Under the pointer, while that cuts. */
  const showCut = ({ target, clientX }: PointerEvent) => {
    const clip = (target as Element).closest<HTMLElement>('.tl-clip');
    if (!clip || !isSplitModeSeletor(store.getState())) return;
    clip.style.setProperty('--cut', `${clientX - clip.getBoundingClientRect().left}px`);
  };

  const goTo = (id: string) => {
    select(store, id);
    showItem(store, id);
    const { strip, scroller } = getParts();
    const find = () => strip.querySelector<HTMLElement>(`[data-id="${id}"]`);
    if (!find()) {
      // It is drawn once it is in sight.
      const config = videoConfigSeletor(store.getState())!;
      const row = toRows(config.timelineLayers).findIndex(({ timeline }) => timeline.includes(id));
      scroller.scrollTo(config.itemsMap[id].start * scale - 100, row * ROW_HEIGHT);
    }
    requestAnimationFrame(() => requestAnimationFrame(() => editedTextId.get() ?? find()?.focus()));
  };
  const pressKey = (event: KeyboardEvent) => {
    const { id } = (event.target as HTMLElement).dataset;
    const config = videoConfigSeletor(store.getState());
    if (!id || !config || event.ctrlKey || event.metaKey || event.altKey) return;
    const isPress = event.key === 'Enter';
    const next = isPress
      ? id
      : event.key.startsWith('Arrow') && findNeighbour(config, id, event.key);
    if (!next) return;
    event.preventDefault();
    goTo(next);
    if (isPress) writeInText(store, id);
  };

  // Pictures are drawn for the nearest half step to the next power of two.
  const detail = useRested(2 ** (Math.round(Math.log2(scale) * 2) / 2));
  const last = selection.at(-1);
  useSelectedInSight(last, getParts, scale);
  // The keyboard goes on from what an edit has made or brought back.
  useEffect(() => {
    const focused = document.activeElement as HTMLElement;
    if (!last || !focused.matches('.tl-clip') || focused.dataset.id === last) return;
    getParts().strip.querySelector<HTMLElement>(`[data-id="${last}"]`)?.focus();
  }, [last, getParts]);
  const tabStop = shown.some(({ id }) => id === last) ? last : shown[0]?.id;
  return (
    <div onPointerDown={press} onPointerMove={showCut} onKeyDown={pressKey}>
      {shown.map(({ id, row }) => (
        <Clip
          key={id}
          id={id}
          row={row}
          detail={detail}
          isSelected={selection.includes(id)}
          isDragged={id === draggedId}
          isRecorded={id === recordedId}
          step={findStep(id)}
          isTabStop={id === tabStop}
        />
      ))}
    </div>
  );
});
