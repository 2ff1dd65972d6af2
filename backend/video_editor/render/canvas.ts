import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { fonts } from '@/data/video_editor/fonts/editorFonts';
import { fontPackageFile } from '@/data/video_editor/fonts/fontPackageFile';

interface Canvas {
  getContext(kind: '2d'): CanvasRenderingContext2D;
  encode(format: 'png' | 'jpeg', quality?: number): Promise<Buffer>;
}

interface CanvasPackage {
  createCanvas(width: number, height: number): Canvas;
  loadImage(file: Buffer): Promise<CanvasImageSource & { width: number; height: number }>;
  GlobalFonts: { registerFromPath(path: string, family: string): unknown };
}

let loaded: CanvasPackage | undefined;

/** Draws as a browser does, with the editor's fonts. Throws where the system has no such package. */
export function canvasPackage(): CanvasPackage {
  if (loaded) return loaded;
  // Only those who render need it.
  const load = createRequire(resolve('package.json'));
  const canvas = load('@napi-rs/canvas') as CanvasPackage;
  for (const font of fonts) {
    canvas.GlobalFonts.registerFromPath(load.resolve(fontPackageFile(font)), font.label);
  }
  return (loaded = canvas);
}
