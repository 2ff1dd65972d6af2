import { loadAsync } from 'expo-font';
import { fontFiles, startFontFiles } from './fontFiles';
import { fontFamilies } from './theme';

/**
 * Makes fonts ready for use: without a name the one that every screen is set in. To be waited for
 * before the first text, and before a text in another font is measured or drawn into a picture.
 */
export async function loadFonts(...families: Array<keyof typeof fontFamilies>) {
  const names = families.map(family => fontFamilies[family]);
  await loadAsync(
    names.length > 0
      ? Object.fromEntries(names.map(name => [name, fontFiles[name]]))
      : startFontFiles,
  );
}
