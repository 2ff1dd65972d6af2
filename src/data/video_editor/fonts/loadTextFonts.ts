import { HEBREW_FONT } from '@/data/video_editor/look/layOutText';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { loadFont } from './loadFont';

type Text = Required<Pick<TimelineItem, 'text' | 'fontFamily' | 'fontWeight' | 'textItalic'>>;

/** All that a text is drawn in: most fonts have no Hebrew letters, these come from another one. */
export async function loadTextFonts({ text, fontFamily, fontWeight, textItalic }: Text) {
  const own = { label: fontFamily, weight: fontWeight, italic: textItalic };
  const nearest = Math.min(Math.max(fontWeight, 400), 700);
  const hebrew = { label: HEBREW_FONT, weight: nearest, italic: textItalic };
  const isHebrew = /\p{Script=Hebrew}/u.test(text);
  await Promise.all([own, ...(isHebrew ? [hebrew] : [])].map(loadFont));
}
