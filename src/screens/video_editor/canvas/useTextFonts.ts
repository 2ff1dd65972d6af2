import { useEffect } from 'react';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { fontsLoaded } from '@/data/video_editor/fonts/loadFont';
import { loadTextFonts } from '@/data/video_editor/fonts/loadTextFonts';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** Whoever measures or paints texts does so again when there are more. */
const fontCount = sharedValue(0);

export const useFontCount = fontCount.use;

/** Loads what a text is drawn in, and draws its owner anew when that is there. */
export function useTextFonts(look: ItemLook | null) {
  useFontCount();
  const { text, fontFamily, fontWeight, textItalic } = look ?? {};
  useEffect(() => {
    if (!text || !fontFamily || !fontWeight || textItalic === undefined) return;
    // A failure is reported there; the text keeps another font's letters.
    void loadTextFonts({ text, fontFamily, fontWeight, textItalic })
      .catch(() => undefined)
      .then(() => fontCount.set(Object.keys(fontsLoaded).length));
  }, [text, fontFamily, fontWeight, textItalic]);
}
