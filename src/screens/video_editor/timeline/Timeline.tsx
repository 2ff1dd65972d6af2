import { type CSSProperties, type DragEvent, useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import {
  isSplitModeSeletor,
  videoConfigSeletor,
  videoDurationSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { editorTones } from '../kit/editorTones';
import { Clips } from './clips/Clips';
import { LayerHeads, LayerRows } from './LayerHeads';
import { releaseClipPictures } from './pictures/clipPictures';
import { PlayheadLine } from './PlayheadLine';
import { SelectedClipStatus } from './SelectedClipStatus';
import { TimelineRuler } from './TimelineRuler';
import { timelineCss } from './timelineCss';
import {
  HEADS_WIDTH,
  LEAD,
  locate,
  ROW_HEIGHT,
  RULER_HEIGHT,
  type TimelineParts,
  toRows,
} from './timelineLayout';
import { useRowIds } from './useRowIds';
import { useTimelineView } from './useTimelineView';
import { useEditorStore } from '../edits/editorStore';
import { addFiles } from '../uploads/addFiles';
import { getScale } from './timelineScale';
import { useDragMarks } from './dragMarks';
import Film from 'lucide-react-native/icons/film';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { listBlackParts } from '@/data/video_editor/look/listBlackParts';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { useRested } from './useRested';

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

function EmptyTimeline() {
  const { t } = useTranslation();
  return (
    <View style={styles.empty}>
      <Film size={20} color={editorTones.quietText} strokeWidth={1.8} />
      <Text style={styles.emptyText}>{t('videoEditor.empty')}</Text>
    </View>
  );
}

/** Where the film shows nothing: hatched on its lowest layer of pictures, as something may be missing there. */
function BlackParts() {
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

const styles = StyleSheet.create({
  empty: {
    position: 'absolute',
    top: 40,
    bottom: 14,
    // Beside the layers' heads, which stay on the left in every language.
    left: 60,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: editorTones.edge,
    borderRadius: 12,
    backgroundColor: editorTones.ground,
    pointerEvents: 'none',
  },
  emptyText: { color: editorTones.quietText, fontFamily: fontFamilies.GilroyMedium, fontSize: 14 },
});
