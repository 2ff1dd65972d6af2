import { useEffect, useRef, useState, type CSSProperties, type DragEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import {
  isSplitModeSeletor,
  videoDurationSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { editorTones } from '../kit/editorTones';
import { BlackParts } from './BlackParts';
import { Clips } from './clips/Clips';
import { EmptyTimeline } from './EmptyTimeline';
import { LayerHeads } from './LayerHeads';
import { LayerRows } from './LayerRows';
import { releaseClipPictures } from './pictures/clipPictures';
import { PlayheadLine } from './PlayheadLine';
import { SelectedClipStatus } from './SelectedClipStatus';
import { TimelineRuler } from './TimelineRuler';
import { timelineCss } from './timelineCss';
import {
  HEADS_WIDTH,
  LEAD,
  ROW_HEIGHT,
  RULER_HEIGHT,
  type TimelineParts,
  locate,
} from './timelineLayout';
import { useRowIds } from './useRowIds';
import { useTimelineView } from './useTimelineView';
import { useEditorStore } from '../edits/editorStore';
import { addFiles } from '../uploads/addFiles';
import { getScale } from './timelineScale';
import { useDragMarks } from './dragMarks';

const isEmptySelector = (state: Parameters<typeof videoTimelineLayersSeletor>[0]) =>
  !videoTimelineLayersSeletor(state)?.some(({ timeline }) => timeline.length > 0);

/** The film's layers over time. Times run from left to right in every language. */
export function Timeline() {
  const { t } = useTranslation();
  const rows = useRowIds().length;
  const isEmpty = useSelector(isEmptySelector);
  const duration = useSelector(videoDurationSeletor) ?? 0;
  const isSplitMode = useSelector(isSplitModeSeletor);
  const scroller = useRef<HTMLDivElement>(null);
  const strip = useRef<HTMLDivElement>(null);
  const overlay = useRef<HTMLDivElement>(null);
  const [getParts] = useState(() => (): TimelineParts => ({
    scroller: scroller.current!,
    strip: strip.current!,
    overlay: overlay.current!,
  }));
  const { scale, view, width } = useTimelineView(scroller);
  const drop = useTimelineDrop(getParts);
  useEffect(() => releaseClipPictures, []);

  return (
    <div
      ref={scroller}
      dir="ltr"
      role="group"
      aria-label={t('videoEditor.timeline')}
      data-testid="timeline"
      className={isSplitMode ? 'tl-split' : undefined}
      {...drop}
      style={{ ...whole, '--zoom': scale } as CSSProperties}
    >
      <style>{timelineCss}</style>
      <div
        style={{
          display: 'grid',
          gridTemplateColumns: `${HEADS_WIDTH}px 1fr`,
          gridTemplateRows: `${RULER_HEIGHT}px 1fr`,
          // Behind the end there is room for more.
          width: `calc(var(--zoom) * ${duration}px + ${HEADS_WIDTH + LEAD + width * 0.14}px)`,
          minWidth: '100%',
          minHeight: '100%',
        }}
      >
        <div
          style={{
            position: 'sticky',
            left: 0,
            top: 0,
            zIndex: 5,
            background: editorTones.panel,
            borderBottom: `1px solid ${editorTones.line}`,
          }}
        />
        <TimelineRuler scroller={scroller} scale={scale} width={width} getParts={getParts} />
        <LayerHeads />
        <div
          ref={strip}
          style={{
            position: 'relative',
            height: rows * ROW_HEIGHT,
            minHeight: '100%',
            marginLeft: LEAD,
          }}
        >
          <LayerRows />
          <BlackParts />
          <Clips view={view} scale={scale} getParts={getParts} />
          <DragMarkLines />
          <div ref={overlay} />
          <PlayheadLine scroller={scroller} scale={scale} width={width} />
        </div>
      </div>
      <SelectedClipStatus />
      {isEmpty && <EmptyTimeline />}
    </div>
  );
}

const whole: CSSProperties = {
  position: 'relative',
  height: '100%',
  overflow: 'auto',
  overscrollBehavior: 'contain',
  background: editorTones.ground,
};

/** Files that fall on the timeline start where they were let go. */
function useTimelineDrop(getParts: () => TimelineParts) {
  const store = useEditorStore();
  return {
    onDrop(event: DragEvent) {
      const files = [...event.dataTransfer.files];
      if (files.length === 0) return;
      event.preventDefault();
      const { seconds } = locate(getParts(), getScale(store), event);
      void addFiles(store, files, { start: Math.max(0, seconds) });
    },
  };
}

/** Where an edge holds, where a new layer would come, and the time that the pointer gives a clip. */
function DragMarkLines() {
  const { snapAt, border, note } = useDragMarks();
  return (
    <>
      {snapAt !== null && (
        <div className="tl-snap" style={{ left: `calc(var(--zoom) * ${snapAt}px)` }} />
      )}
      {border !== null && <div className="tl-border" style={{ top: border * ROW_HEIGHT }} />}
      {note && (
        <div className="tl-note" style={{ left: note.x, top: note.y }}>
          {note.text}
        </div>
      )}
    </>
  );
}
