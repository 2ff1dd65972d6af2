import { type CSSProperties, memo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import { getLookInGroups } from '@/data/video_editor/look/getLookInGroups';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import type { Size, TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { RootState } from '@/root/store/rootReducer';
import { liveTake } from './canvasState';
import { LiveFilm } from './LiveFilm';
import { FilmOnCanvas, GifOnCanvas, PictureOnCanvas, SoundOnCanvas } from './MediaOnCanvas';
import { withTextHeight } from './measureText';
import { PaintedItem } from './PaintedItem';
import { TextOnCanvas } from './TextOnCanvas';
import { useFontCount } from './useTextFonts';

interface Props {
  meta: TimelineItemMeta;
  /** A film that comes next is there already, but not seen. */
  isShown: boolean;
  resolution: Size;
  density: number;
}

/** One node for what is on screen now, and for films that come next. */
export const CanvasItem = memo(function CanvasItem({ meta, isShown, resolution, density }: Props) {
  const { timelineItemId, parentGroupsPath } = meta;
  const item = useSelector(timelineItemSeletor(timelineItemId));
  // The height of a text depends on them.
  useFontCount();
  const groups = useSelector((state: RootState) => groupsOn(parentGroupsPath, state), shallowEqual);
  if (!item || item.enabled === false) return null;
  if (!isShown && item.type !== 'video') return null;
  const bare = getLookInGroups(item, groups, resolution);
  const look = item.type === 'text' ? withTextHeight(bare) : bare;
  if (item.type === 'audio') return <SoundOnCanvas item={item} look={look} meta={meta} />;
  return (
    <div
      data-item-id={timelineItemId}
      data-outer-id={parentGroupsPath[0]?.timelineItemId ?? timelineItemId}
      style={{ ...boxStyle(look), visibility: isShown ? undefined : 'hidden' }}
    >
      <Content item={item} look={look} density={density} meta={meta} />
    </div>
  );
});

const groupsOn = (path: readonly TimelineItemMeta[], state: RootState) => {
  const items = videoConfigSeletor(state)?.itemsMap ?? {};
  return path.map(({ timelineItemId }) => items[timelineItemId]).filter(Boolean);
};

export const boxStyle = ({ x, y, width, height, rotation, opacity }: ItemLook): CSSProperties => ({
  position: 'absolute',
  left: 0,
  top: 0,
  width,
  height,
  transform: `translate(${x - width / 2}px, ${y - height / 2}px) rotate(${rotation}deg)`,
  opacity,
});

interface ContentProps {
  item: TimelineItem;
  look: ItemLook;
  density: number;
  meta: TimelineItemMeta;
}

function Content({ item, look, density, meta }: ContentProps) {
  const live = liveTake.use();
  if (live?.itemId === item.id) return <LiveFilm stream={live.stream} />;
  switch (item.type) {
    case 'text':
      return <TextOnCanvas id={item.id} look={look} density={density} />;
    case 'shape':
      return <PaintedItem type="shape" look={look} density={density} />;
    case 'video':
      return <FilmOnCanvas item={item} look={look} meta={meta} />;
    case 'image':
      return <PictureOnCanvas item={item} look={look} />;
    case 'gif':
      return <GifOnCanvas item={item} look={look} meta={meta} />;
    default:
      return null;
  }
}
