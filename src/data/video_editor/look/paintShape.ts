import type { TimelineItem, TimelineShape } from '@/data/video_editor/timelineVideoRecords';

type ShapeLook = Required<
  Pick<TimelineItem, 'shape' | 'width' | 'height' | 'lineColor' | 'lineWidth' | 'cornerRadius'>
> & { fill?: string | null };

type Tracer = Pick<
  CanvasRenderingContext2D,
  'beginPath' | 'moveTo' | 'lineTo' | 'closePath' | 'ellipse' | 'roundRect' | 'arcTo'
>;
type Painter = Tracer &
  Pick<
    CanvasRenderingContext2D,
    'fillStyle' | 'strokeStyle' | 'lineWidth' | 'lineJoin' | 'fill' | 'stroke'
  >;

/** Corners by their place in the box: 0 is its left or upper edge, 1 the opposite one. */
type Corner = [number, number];

/** Draws a shape around the context's origin: the middle of its box, neither turned nor faded. */
export function paintShape(context: Painter, look: ShapeLook) {
  const { fill, lineColor, lineWidth } = look;
  context.beginPath();
  trace[look.shape](context, look);
  if (fill) {
    context.fillStyle = fill;
    context.fill();
  }
  if (lineWidth > 0) {
    context.lineJoin = 'round';
    context.lineWidth = lineWidth;
    context.strokeStyle = lineColor;
    context.stroke();
  }
}

/** How much room a painted shape takes around its middle. */
export const paintedShapeSize = ({ width, height, lineWidth }: ShapeLook) => ({
  width: width + lineWidth,
  height: height + lineWidth,
});

const trace: Record<TimelineShape, (context: Tracer, look: ShapeLook) => void> = {
  rectangle: (context, look) => box(context, look, look.cornerRadius),
  rounded: (context, look) => {
    box(context, look, look.cornerRadius || Math.min(look.width, look.height) / 5);
  },
  circle: (context, { width, height }) => {
    context.ellipse(0, 0, width / 2, height / 2, 0, 0, 2 * Math.PI);
  },
  // As thick as its box is high.
  line: (context, look) => box(context, look, look.cornerRadius),
  triangle: (context, look) => {
    polygon(context, look, [
      [0.5, 0],
      [1, 1],
      [0, 1],
    ]);
  },
  arrow: (context, look) => {
    // The head keeps its shape when the arrow grows longer.
    const neck = Math.max(0.4, 1 - (0.9 * look.height) / look.width);
    polygon(context, look, [
      [0, 0.32],
      [neck, 0.32],
      [neck, 0],
      [1, 0.5],
      [neck, 1],
      [neck, 0.68],
      [0, 0.68],
    ]);
  },
  star: (context, look) => polygon(context, look, starCorners),
  speech_bubble: (context, { width, height, cornerRadius }) => {
    const [left, top, right, foot] = [-width / 2, -height / 2, width / 2, height * 0.3];
    const radius = Math.min(cornerRadius || Math.min(width, height) / 6, width / 4, height * 0.4);
    context.moveTo(left + radius, top);
    context.arcTo(right, top, right, foot, radius);
    context.arcTo(right, foot, left, foot, radius);
    context.lineTo(left + width * 0.46, foot);
    context.lineTo(left + width * 0.22, height / 2);
    context.lineTo(left + width * 0.26, foot);
    context.arcTo(left, foot, left, top, radius);
    context.arcTo(left, top, right, top, radius);
    context.closePath();
  },
};

function box(context: Tracer, { width, height }: ShapeLook, radius: number) {
  context.roundRect(-width / 2, -height / 2, width, height, radius);
}

function polygon(context: Tracer, { width, height }: ShapeLook, corners: Corner[]) {
  for (const [x, y] of corners) context.lineTo((x - 0.5) * width, (y - 0.5) * height);
  context.closePath();
}

/** Five points that touch the edges of the box. */
const starCorners = (() => {
  const corners = Array.from({ length: 10 }, (_, index): Corner => {
    const turn = (index * Math.PI) / 5;
    const radius = index % 2 ? 0.42 : 1;
    return [radius * Math.sin(turn), -radius * Math.cos(turn)];
  });
  const stretch = (axis: 0 | 1) => {
    const places = corners.map(corner => corner[axis]);
    const [least, most] = [Math.min(...places), Math.max(...places)];
    return (place: number) => (place - least) / (most - least);
  };
  const [across, down] = [stretch(0), stretch(1)];
  return corners.map(([x, y]): Corner => [across(x), down(y)]);
})();
