import { layOutText, type TextContext, type TextLook } from './layOutText';

type Painter = TextContext &
  Pick<
    CanvasRenderingContext2D,
    | 'fillStyle'
    | 'strokeStyle'
    | 'lineWidth'
    | 'lineJoin'
    | 'fillText'
    | 'strokeText'
    | 'beginPath'
    | 'roundRect'
    | 'fill'
  >;

// Of the ground around the lines, times the font size.
const GROUND_SIDES = 0.3;
const GROUND_ENDS = 0.08;
const GROUND_CORNER = 0.18;

/** Draws a text around the context's origin: the middle of its box, neither turned nor faded. */
export function paintText(context: Painter, look: TextLook) {
  const { fontSize, color, background, outlineColor, outlineWidth } = look;
  const { lines, left, right, height } = layOutText(context, look);
  if (background && right > left) {
    const sides = fontSize * GROUND_SIDES;
    const ends = fontSize * GROUND_ENDS;
    context.fillStyle = background;
    context.beginPath();
    const size = [right - left + 2 * sides, height + 2 * ends] as const;
    context.roundRect(left - sides, -height / 2 - ends, ...size, fontSize * GROUND_CORNER);
    context.fill();
  }
  context.lineJoin = 'round';
  // Half of the stroke lies under the letters.
  context.lineWidth = 2 * outlineWidth;
  context.strokeStyle = outlineColor;
  context.fillStyle = color;
  const draw = (paint: 'strokeText' | 'fillText') => {
    for (const { text, x, baseline, isRightToLeft } of lines) {
      context.direction = isRightToLeft ? 'rtl' : 'ltr';
      context[paint](text, x, baseline);
    }
  };
  // All outlines first: none covers a letter of its neighbours.
  if (outlineWidth > 0) draw('strokeText');
  draw('fillText');
}

/** How much room a painted text takes around its middle, letters that lean out included. */
export function paintedTextSize(context: TextContext, look: TextLook) {
  const margin = 2 * (look.outlineWidth + look.fontSize * (GROUND_SIDES + 0.2));
  return {
    width: look.width + margin,
    height: layOutText(context, look).height + margin,
  };
}
