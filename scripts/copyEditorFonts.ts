import { copyFileSync, existsSync, mkdirSync } from 'node:fs';
import { fonts } from '../src/data/video_editor/fonts/editorFonts.ts';
import { fontPackageFile } from '../src/data/video_editor/fonts/fontPackageFile.ts';

/** Puts the fonts of the timeline editor into a web build; none of them lies in the repository. */
export function copyEditorFonts(build: string) {
  const folder = `${build}/assets/fonts`;
  mkdirSync(folder, { recursive: true });
  for (const font of fonts) {
    const file = `node_modules/${fontPackageFile(font)}`;
    if (!existsSync(file)) throw new Error(`${file} is missing: run "npm install" and try again.`);
    copyFileSync(file, `${folder}/${font.fileName}`);
  }
}
