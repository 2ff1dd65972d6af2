import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

export type TextLook = Required<
  Pick<
    TimelineItem,
    | 'text'
    | 'width'
    | 'fontSize'
    | 'fontFamily'
    | 'fontWeight'
    | 'textItalic'
    | 'textAlign'
    | 'lineHeight'
    | 'color'
    | 'outlineColor'
    | 'outlineWidth'
  >
> & { background?: string | null };

/** What measures and draws texts: the 2D context of a browser, or the server's. */
export type TextContext = Pick<
  CanvasRenderingContext2D,
  'font' | 'direction' | 'textAlign' | 'textRendering' | 'measureText'
>;

/** All in pixels from the middle of the text's box. */
interface TextLine {
  text: string;
  /** Of the left end. */
  x: number;
  baseline: number;
  width: number;
  isRightToLeft: boolean;
}

interface TextLayout {
  lines: TextLine[];
  /** From the first letter on the left to the last one on the right. */
  left: number;
  right: number;
  /** Of all lines. */
  height: number;
}

/** Has the Hebrew letters that most of the editor's fonts lack. */
export const HEBREW_FONT = 'Arimo';

const textFont = ({
  fontFamily,
  fontWeight,
  fontSize,
  textItalic,
}: Pick<TextLook, 'fontFamily' | 'fontWeight' | 'fontSize' | 'textItalic'>) =>
  `${textItalic ? 'italic ' : ''}${fontWeight} ${fontSize}px "${fontFamily}", "${HEBREW_FONT}", sans-serif`;

/**
 * Breaks a text into the lines of its box. Canvas and server both ask here, so a film breaks its
 * lines where the creator saw them break.
 */
export function layOutText(context: TextContext, look: TextLook): TextLayout {
  const { text, width: space, fontSize, lineHeight, textAlign } = look;
  context.font = textFont(look);
  context.textAlign = 'left';
  // Widths that don't depend on the size at which the text is shown.
  context.textRendering = 'geometricPrecision';
  const measure = (part: string) => context.measureText(part).width;

  const broken = text.split(/\r?\n/).flatMap(paragraph => {
    const isRightToLeft = startsRightToLeft(paragraph);
    context.direction = isRightToLeft ? 'rtl' : 'ltr';
    return breakLine(paragraph, space, measure).map(line => {
      const width = measure(line);
      return { text: line, width, isRightToLeft };
    });
  });
  const { fontBoundingBoxAscent: above, fontBoundingBoxDescent: below } = context.measureText('x');
  const step = fontSize * lineHeight;
  const height = broken.length * step;
  const lines = broken.map((line, index) => {
    const isLeft = textAlign === (line.isRightToLeft ? 'end' : 'start');
    const left = isLeft ? -space / 2 : space / 2 - line.width;
    return {
      ...line,
      x: textAlign === 'center' ? -line.width / 2 : left,
      baseline: -height / 2 + (index + 0.5) * step + (above - below) / 2,
    };
  });
  const written = lines.filter(({ width }) => width > 0);
  return {
    lines,
    left: Math.min(...written.map(({ x }) => x)),
    right: Math.max(...written.map(({ x, width }) => x + width)),
    height,
  };
}

/** As a browser decides for `dir="auto"`: by the first letter that has a direction. */
export const startsRightToLeft = (text: string) =>
  /^[^\p{L}]*[\p{Script=Hebrew}\p{Script=Arabic}]/u.test(text);

/** After blanks and hyphens; a Hebrew prefix stays with its word. */
const breaks = /(?<=\s)(?=\S)|(?<=[^\s\p{Script=Hebrew}]-)(?=[^\s-])/u;

/** Breaks within words only where one is wider than the box. */
function breakLine(paragraph: string, space: number, measure: (text: string) => number) {
  const lines: string[] = [];
  let line = '';
  const fits = (text: string) => measure(text.trimEnd()) <= space;
  for (const part of paragraph.split(breaks)) {
    if (fits(line + part)) {
      line += part;
      continue;
    }
    if (line.trim()) lines.push(line.trimEnd());
    line = '';
    if (fits(part)) {
      line = part;
      continue;
    }
    for (const letter of letters(part)) {
      if (line && !fits(line + letter)) {
        lines.push(line);
        line = '';
      }
      line += letter;
    }
  }
  return [...lines, line.trimEnd()];
}

/** Joined emojis and letters with marks stay whole where the system can tell them. */
function letters(text: string): string[] {
  if (typeof Intl.Segmenter !== 'function') return [...text];
  return Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment);
}
