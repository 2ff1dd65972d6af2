/*
 * Turns an entry of the font table into the path of its package file.
 */
import type { EditorFont } from './editorFonts';

/** Where a font comes from: "@expo-google-fonts/noto-sans/700Bold_Italic/NotoSans_700Bold_Italic.ttf". */
export function fontPackageFile({ label, fileName, weight, italic }: EditorFont) {
  // "Figtree-Italic.ttf" leaves an empty name, so its style becomes "400Regular_Italic".
  const [, name] = /-(.*?)(?:Italic)?\.ttf$/.exec(fileName)!;
  const style = `${weight}${name || 'Regular'}${italic ? '_Italic' : ''}`;
  const folder = label.replace(/(?<=[a-z])(?=[A-Z])/g, '-').toLowerCase();
  return `@expo-google-fonts/${folder}/${style}/${label}_${style}.ttf`;
}
