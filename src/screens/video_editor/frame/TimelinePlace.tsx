import type { PointerEvent } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { useTranslation } from 'react-i18next';
import { IS_EXPANDED_TRANSITION_TS } from '@/data/video_editor/model/editorConstants';
import {
  isTimelineExpandedSeletor,
  timelineHeightSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setTimelineHeight } from '@/data/video_editor/videoEditorSlice';
import type { RootState } from '@/root/store/rootReducer';
import { useEditorStore } from '../edits/editorStore';
import { editorTones } from '../kit/editorTones';
import { followPointer } from '../kit/followPointer';
import { Timeline } from '../timeline/Timeline';
import { getHeightOf } from '../timeline/timelineLayout';
import { useRested } from '../timeline/useRested';
import { TimelineControls } from './TimelineControls';

const LEAST = 120;
/** As high as its layers need, up to a quarter of the window or four layers: the rest is the film's. */
const getUsualHeight = (layers: number) =>
  Math.min(getHeightOf(Math.max(layers, 2)), Math.round(Math.max(innerHeight * 0.27, 220)));
/** Grows with each step of the creator's, not under a clip that is dragged. */
const layerCountSelector = ({ videoEditor: { nextUndo } }: RootState) =>
  nextUndo?.video.config.timelineLayers.length ?? 0;
/** What stands above the layers keeps as much, in pixels. */
const ABOVE = 400;

/** The lower part of the editor: as high as its upper edge is drawn, or folded away. */
export function TimelinePlace() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const usual = getUsualHeight(useSelector(layerCountSelector));
  const isExpanded = useSelector(isTimelineExpandedSeletor);
  const height = useSelector(timelineHeightSeletor) ?? usual;
  // Only folding takes its time.
  const isFolding = useRested(isExpanded, IS_EXPANDED_TRANSITION_TS) !== isExpanded;
  const set = (next: number) => {
    const most = Math.max(innerHeight - ABOVE, LEAST);
    store.dispatch(setTimelineHeight(Math.round(Math.min(Math.max(next, LEAST), most))));
  };
  const drag = (event: PointerEvent) => {
    if (event.button !== 0 || !isExpanded) return;
    event.preventDefault();
    followPointer(event.nativeEvent, {
      onMove: (_dx, dy) => set(height - dy),
      onEnd: () => undefined,
      onCancel: () => set(height),
    });
  };
  return (
    <View style={styles.whole}>
      <TimelineControls />
      <View style={[styles.layers, isFolding && eased, { height: isExpanded ? height : 0 }]}>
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
