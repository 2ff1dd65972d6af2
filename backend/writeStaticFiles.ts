import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { staticPaths } from './core/staticFileRoutes';
import { createServer } from './server/createServer';
import { canvasPackage } from './video_editor/render/canvas';

// What the app asks its static host for (texts, configuration, helper files, questionnaire), with all pictures and
// films that these files name, for a server without this backend.
const [folder, host = ''] = process.argv.slice(2);
const HERE = 'http://localhost';

/** Servers tell what a file is by its name alone. */
async function asPng(drawing: Buffer) {
  const { createCanvas, loadImage } = canvasPackage();
  const picture = await loadImage(drawing);
  const canvas = createCanvas(picture.width, picture.height);
  canvas.getContext('2d').drawImage(picture, 0, 0);
  return canvas.encode('png');
}

const { app } = await createServer();
// Nothing that names records of the demo.
await app.inject({ method: 'POST', url: '/__dev/reset', payload: { scenario: 'empty' } });
const paths = new Set(staticPaths);
// Grows on the way.
for (const path of paths) {
  const answer = await app.inject({ url: path, headers: { host: 'localhost' } });
  if (answer.statusCode !== 200) throw new Error(`${path} could not be made: ${answer.body}`);
  const isText = path.endsWith('.json');
  for (const [, named] of isText ? answer.body.matchAll(/http:\/\/localhost(\/[^"]+)/g) : [])
    paths.add(named);
  const isDrawn = path.endsWith('.png') && answer.headers['content-type'] === 'image/svg+xml';
  const bytes = isDrawn ? await asPng(answer.rawPayload) : answer.rawPayload;
  const file = folder + decodeURIComponent(path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, isText ? answer.body.replaceAll(HERE, host) : bytes);
}
await app.close();
