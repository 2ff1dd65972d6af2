import { Asset } from 'expo-asset';
import { fontFiles, startFontFiles } from './fontFiles';
import { fontFamilies } from './theme';

// Small files with the letters of the app's languages. Others come from the whole font, if needed.
const smallFiles: Record<keyof typeof startFontFiles, number> = {
  Rubik_400Regular: require('@/assets/fonts/Rubik_400Regular.ttf'),
  Rubik_500Medium: require('@/assets/fonts/Rubik_500Medium.ttf'),
  Rubik_700Bold: require('@/assets/fonts/Rubik_700Bold.ttf'),
};
const OTHER_LETTERS =
  'U+0180-0217, U+021C-02BB, U+0300-05AF, U+0600-1FFF, U+2070-209F, U+20C0-20FF';

function declare(name: string, file: number, unicodeRange?: string) {
  const source = `url(${JSON.stringify(Asset.fromModule(file).uri)})`;
  const font = new FontFace(name, source, { display: 'swap', unicodeRange });
  document.fonts.add(font);
  return font;
}

let areDeclared = false;

// A declared font is loaded when a text wants it; those of the first screen are sure to be wanted.
function declareFonts() {
  if (areDeclared) return;
  areDeclared = true;
  for (const [name, file] of Object.entries(fontFiles))
    declare(name, file, name in smallFiles ? OTHER_LETTERS : undefined);
  for (const [name, file] of Object.entries(smallFiles))
    declare(name, file)
      .load()
      .catch(() => undefined); // The system's font stays.
}

export async function loadFonts(...families: Array<keyof typeof fontFamilies>) {
  declareFonts();
  await Promise.all(families.map(family => document.fonts.load(`16px ${fontFamilies[family]}`)));
}
