import { Asset } from 'expo-asset';
import { fontFiles } from './fontFiles';
import { fontFamilies } from './theme';

let areDeclared = false;

// A browser loads a declared font by itself when a text wants it, and shows another until then.
function declareFonts() {
  if (areDeclared) return;
  areDeclared = true;
  for (const [name, file] of Object.entries(fontFiles)) {
    const { uri } = Asset.fromModule(file);
    document.fonts.add(new FontFace(name, `url(${JSON.stringify(uri)})`, { display: 'swap' }));
  }
}

export async function loadFonts(...families: Array<keyof typeof fontFamilies>) {
  declareFonts();
  await Promise.all(
    families.map(family => document.fonts.load(`16px ${JSON.stringify(fontFamilies[family])}`)),
  );
}
