import { useState, type PointerEvent } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { useTranslation } from 'react-i18next';
import { IS_EXPANDED_TRANSITION_TS } from '@/data/video_editor/model/editorConstants';
import {
  isTimelineExpandedSeletor,
  timelineHeightSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setTimelineHeight } from '@/data/video_editor/videoEditorSlice';
import { useEditorStore } from '../edits/editorStore';
import { editorTones } from '../kit/editorTones';
import { followPointer } from '../kit/followPointer';
import { Timeline } from '../timeline/Timeline';
import { TimelineControls } from './TimelineControls';

const LEAST = 120;
/** A quarter of the window, but never less than four layers. */
const getUsualHeight = () => Math.round(Math.max(innerHeight * 0.27, 220));
/** What stands above the layers keeps as much, in pixels. */
const ABOVE = 400;

/** The lower part of the editor: as high as its upper edge is drawn, or folded away. */
export function TimelinePlace() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const [usual] = useState(getUsualHeight);
  const isExpanded = useSelector(isTimelineExpandedSeletor);
  const height = useSelector(timelineHeightSeletor) ?? usual;
  const [isDrawn, setIsDrawn] = useState(false);
  const set = (next: number) => {
    const most = Math.max(innerHeight - ABOVE, LEAST);
    store.dispatch(setTimelineHeight(Math.round(Math.min(Math.max(next, LEAST), most))));
  };
  const drag = (event: PointerEvent) => {
    if (event.button !== 0 || !isExpanded) return;
    event.preventDefault();
    followPointer(event.nativeEvent, {
      onMove: (_dx, dy) => {
        setIsDrawn(true);
        set(height - dy);
      },
      onEnd: () => setIsDrawn(false),
      onCancel: () => {
        setIsDrawn(false);
        set(height);
      },
    });
  };
  return (
    <View style={styles.whole}>
      <TimelineControls />
      <View style={[styles.layers, !isDrawn && eased, { height: isExpanded ? height : 0 }]}>
        <View style={[styles.content, { height }]}>
          <Timeline />
        </View>
      </View>
      <div
        role="separator"
        aria-label={t('videoEditor.timelineHeight')}
        aria-orientation="horizontal"
        aria-valuenow={height}
        tabIndex={isExpanded ? 0 : -1}
        onPointerDown={drag}
        onKeyDown={({ key }) => {
          if (key === 'ArrowUp') set(height + 20);
          if (key === 'ArrowDown') set(height - 20);
        }}
        style={{
          position: 'absolute',
          top: -4,
          left: 0,
          right: 0,
          height: 8,
          cursor: isExpanded ? 'ns-resize' : undefined,
          touchAction: 'none',
        }}
      />
    </View>
  );
}

const eased = {
  transitionProperty: 'height',
  transitionDuration: `${IS_EXPANDED_TRANSITION_TS}ms`,
} as ViewStyle;

const styles = StyleSheet.create({
  whole: { zIndex: 1 },
  layers: { overflow: 'hidden', backgroundColor: editorTones.ground },
  content: { position: 'absolute', top: 0, start: 0, end: 0 },
});
