import { type CSSProperties, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { listBlackParts } from '@/data/video_editor/look/listBlackParts';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { ROW_HEIGHT, toRows } from './timelineLayout';
import { useRested } from './useRested';

/** Where the film shows nothing: hatched on its lowest layer of pictures, as something may be missing there. */
export function BlackParts() {
  const config = useRested(useSelector(videoConfigSeletor));
  const parts = useMemo(() => (config ? listBlackParts(config) : []), [config]);
  if (!config || parts.length === 0) return null;
  const top = findFilmRow(config) * ROW_HEIGHT;
  return parts.map(({ start, end }) => (
    <div
      key={start}
      className="tl-gap"
      data-testid="timeline-gap"
      style={{ top, '--start': start, '--length': end - start } as CSSProperties}
    />
  ));
}

const findFilmRow = ({ timelineLayers, itemsMap }: TimelineVideoConfig) =>
  toRows(timelineLayers).findLastIndex(({ timeline }) =>
    timeline.some(id => itemsMap[id]?.type !== 'audio'),
  );
