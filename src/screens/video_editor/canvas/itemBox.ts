import { getItemLook } from '@/data/video_editor/look/getItemLook';
import type {
  Size,
  TimelineItem,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import { type Box, edgesOf, joinEdges, turn } from './drag/geometry';
import { boxToFrame, enterGroup, getFrameSpace } from './drag/groupSpace';
import { withTextHeight } from './measureText';

type Film = Pick<TimelineVideoConfig, 'itemsMap' | 'resolution'>;

/** The box that the selection frame shows: a text's is as high as its lines, a group's holds all in it. */
export function getItemBox(item: TimelineItem, film: Film): Box {
  if (item.type === 'group') return getGroupBox(item, film);
  const look = getItemLook(item, film.resolution);
  const { x, y, width, height, rotation } = item.type === 'text' ? withTextHeight(look) : look;
  return { x, y, width, height, rotation };
}

function getGroupBox(group: TimelineItem, film: Film): Box {
  const inner = (group.timelineLayers ?? [])
    .flatMap(({ timeline }) => timeline)
    .filter(id => Object.hasOwn(film.itemsMap, id) && film.itemsMap[id].type !== 'audio')
    .map(id => edgesOf(getItemBox(film.itemsMap[id], film)));
  const { width, height } = film.resolution;
  const { left, top, right, bottom } = joinEdges(
    inner.length > 0 ? inner : [{ left: 0, top: 0, right: width, bottom: height }],
  );
  const content = {
    x: (left + right) / 2,
    y: (top + bottom) / 2,
    width: right - left,
    height: bottom - top,
    rotation: 0,
  };
  return boxToFrame(content, enterGroup(getFrameSpace(film.resolution), group, film.resolution));
}

/** What changes on an item so that its box becomes another one. */
export function fitToBox(
  item: TimelineItem,
  from: Box,
  to: Box,
  frame: Size,
): Partial<TimelineItem> {
  const { x, y, rotation } = to;
  const factor = to.width / from.width;
  const isScaled = Math.abs(factor - to.height / from.height) < 0.001;
  const look = getItemLook(item, frame);
  if (item.type === 'group') {
    // Its own box is the frame that its items stand in, which may lie beside them.
    const arm = turn({ x: look.x - from.x, y: look.y - from.y }, rotation - from.rotation);
    return {
      x: x + arm.x * factor,
      y: y + arm.y * factor,
      width: look.width * factor,
      height: look.height * factor,
      rotation,
    };
  }
  if (item.type !== 'text') return { x, y, width: to.width, height: to.height, rotation };
  const place = { x, y, width: to.width, rotation };
  if (!isScaled || factor === 1) return place;
  return {
    ...place,
    fontSize: look.fontSize * factor,
    outlineWidth: look.outlineWidth * factor,
  };
}
