import { itemColors } from '@/data/video_editor/look/itemColors';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

type TextLook = Pick<
  TimelineItem,
  'fontFamily' | 'fontWeight' | 'fontSize' | 'lineHeight' | 'color' | 'background'
>;

const [, ink, , blue, , , , yellow] = itemColors;

/** What a text can start from; sizes are for a frame whose shorter side has 1080 pixels. */
export const textStyles = [
  { id: 'title', look: { fontFamily: 'BebasNeue', fontWeight: 400, fontSize: 180, lineHeight: 1 } },
  { id: 'subtitle', look: { fontFamily: 'Figtree', fontWeight: 700, fontSize: 88 } },
  { id: 'body', look: { fontFamily: 'NotoSans', fontWeight: 500, fontSize: 56, lineHeight: 1.35 } },
  {
    id: 'label',
    look: {
      fontFamily: 'Comfortaa',
      fontWeight: 700,
      fontSize: 52,
      lineHeight: 1.4,
      background: blue,
    },
  },
  { id: 'poster', look: { fontFamily: 'AlfaSlabOne', fontWeight: 400, fontSize: 120 } },
  { id: 'script', look: { fontFamily: 'Courgette', fontWeight: 400, fontSize: 104 } },
  { id: 'handwriting', look: { fontFamily: 'ShadowsIntoLight', fontWeight: 400, fontSize: 104 } },
  {
    id: 'marker',
    look: {
      fontFamily: 'Arimo',
      fontWeight: 700,
      fontSize: 64,
      color: ink,
      background: yellow,
    },
  },
] as const satisfies ReadonlyArray<{ id: string; look: TextLook }>;
