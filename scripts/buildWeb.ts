import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { build } from 'vite';
import { settings } from '../app.config.ts';
import { compressFolder } from './compressFolder.ts';
import { copyEditorFonts } from './copyEditorFonts.ts';
import { sourcesHash } from './sourcesHash.ts';
import { webBundle } from './web_bundle/webBundle.ts';

/** What the backend serves. */
export const webFolder = '.local/web';
const hashFile = `${webFolder}/.sources`;

/** Virus scanners of Windows hold fresh files for a moment. */
async function rename(from: string, to: string) {
  for (let triesLeft = 20; ; triesLeft--) {
    try {
      return renameSync(from, to);
    } catch (error) {
      if (triesLeft === 0) throw error;
      await setTimeout(50);
    }
  }
}

/** Builds the web app when something it is made of has changed. */
export async function buildWeb() {
  const hash = sourcesHash();
  if (existsSync(hashFile) && readFileSync(hashFile, 'utf8') === hash) return;
  console.log('Building the web app. This takes some seconds ...');
  await makeWeb(webFolder, async draft => {
    writeFileSync(`${draft}/.sources`, hash);
  });
}

/** Makes a folder with the web app, and what else `add` puts into it. */
export async function makeWeb(folder: string, add: (draft: string) => Promise<void>) {
  // A build of its own folder: an interrupted one, or two at once, never leave half an app.
  const draft = `.local/web-${process.pid}`;
  const clean = () => rmSync(draft, { recursive: true, force: true });
  process.once('exit', clean);
  mkdirSync('.local', { recursive: true });
  try {
    const config = webBundle({ hasGallery: settings.environment !== 'prod' });
    await build({ ...config, build: { ...config.build, outDir: draft } }).catch(error => {
      throw new Error(`The web app could not be built:\n\n${error.message.trim()}\n`);
    });
    copyEditorFonts(draft);
    await add(draft);
    await compressFolder(draft);
    const old = `${draft}-old`;
    if (existsSync(folder)) await rename(folder, old);
    await rename(draft, folder);
    rmSync(old, { recursive: true, force: true });
  } finally {
    clean();
    process.off('exit', clean);
  }
}
