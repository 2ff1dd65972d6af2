import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineShape } from '@/data/video_editor/timelineVideoRecords';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { PaintedItem } from '../../canvas/PaintedItem';
import { useEditorStore } from '../../edits/editorStore';
import { placeNew } from '../../edits/placeNew';
import { PanelTile } from '../PanelTile';

/** Sides as parts of the frame's shorter side. */
const shapes: ReadonlyArray<{ shape: TimelineShape; width: number; height: number }> = [
  { shape: 'rectangle', width: 0.4, height: 0.4 },
  { shape: 'rounded', width: 0.4, height: 0.4 },
  { shape: 'circle', width: 0.4, height: 0.4 },
  { shape: 'triangle', width: 0.42, height: 0.37 },
  { shape: 'star', width: 0.42, height: 0.4 },
  { shape: 'speech_bubble', width: 0.48, height: 0.4 },
  { shape: 'arrow', width: 0.48, height: 0.24 },
  { shape: 'line', width: 0.48, height: 0.012 },
];

/** Of a drawing that would be as wide as the frame, in pixels. */
const DRAWN_AT = 125;

export function ShapesPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const add = ({ shape, ...size }: (typeof shapes)[number]) => {
    const frame = videoResolutionSeletor(store.getState());
    if (!frame) return;
    const side = Math.min(frame.width, frame.height);
    const [width, height] = [Math.round(size.width * side), Math.round(size.height * side)];
    placeNew(store, { type: 'shape', shape, width, height });
  };
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {shapes.map(each => (
        <PanelTile
          key={each.shape}
          label={t(`videoEditor.shapes.${each.shape}`)}
          onPress={() => add(each)}
          testID={`shape-${each.shape}`}
          style={styles.tile}
        >
          <ShapeDrawing {...each} />
        </PanelTile>
      ))}
    </ScrollView>
  );
}

function ShapeDrawing({ shape, width, height }: (typeof shapes)[number]) {
  const size = { width: width * DRAWN_AT, height: Math.max(height * DRAWN_AT, 3) };
  const item = { id: '', start: 0, end: 0, type: 'shape', shape, ...size } as const;
  const look = getItemLook(item, { width: DRAWN_AT, height: DRAWN_AT });
  return <PaintedItem type="shape" look={look} density={devicePixelRatio} />;
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  tile: { width: 90, height: 84 },
});
