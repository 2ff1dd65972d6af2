import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { type EditorFont, filterFonts, fonts } from './editorFonts';

// By file name, for the whole run of the app. A font that is loading or loaded keeps its mark.
const fontsLoading: Record<string, true> = {};
export const fontsLoaded: Record<string, true> = {};

/** Registers the first font that fits with the page, so that texts can be drawn in it. */
export async function loadFont(query: Partial<EditorFont>) {
  const font = filterFonts(fonts, query).at(0);
  if (!font || fontsLoading[font.fileName] || fontsLoaded[font.fileName]) return;
  const { fileName, label, weight, italic } = font;
  fontsLoading[fileName] = true;
  try {
    const face = new FontFace(label, `url(/assets/fonts/${fileName})`, {
      style: italic ? 'italic' : 'normal',
      weight: String(weight),
    });
    document.fonts.add(await face.load());
    fontsLoaded[fileName] = true;
  } catch (error) {
    coreHost().dispatch(
      logError({ event: 'TextSettings font load error', data: { error }, error }),
    );
    delete fontsLoading[fileName];
    throw error;
  }
}
