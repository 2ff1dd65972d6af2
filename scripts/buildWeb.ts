import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { settings } from '../app.config.ts';
import { compressFolder } from './compressFolder.ts';
import { copyEditorFonts } from './copyEditorFonts.ts';
import { finishPage } from './finishPage.ts';
import { runTool } from './runTool.ts';
import { sourcesHash } from './sourcesHash.ts';

/** What the backend serves. */
export const webFolder = '.local/web';
const hashFile = `${webFolder}/.sources`;

const exportSettings = {
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  // Tree shaking: a fifth less to load.
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

export const runExport = (args: string[], env = {}) =>
  runTool(['expo', 'export', ...args], { env: { ...exportSettings, ...env } });

/** Builds the web app when something it is made of has changed. */
export async function buildWeb() {
  const hash = sourcesHash();
  if (existsSync(hashFile) && readFileSync(hashFile, 'utf8') === hash) return;
  console.log('Building the web app. This takes half a minute ...');
  // A build of its own folder: an interrupted one, or two at once, never leave half an app.
  const draft = `.local/web-${process.pid}`;
  const clean = () => rmSync(draft, { recursive: true, force: true });
  process.once('exit', clean);
  mkdirSync('.local', { recursive: true });
  try {
    const { code, output } = await runExport(['--platform', 'web', '--output-dir', draft], {
      // Journeys try components in the gallery; it is a part of its own that nobody else loads.
      EXPO_PUBLIC_GALLERY: settings.environment === 'prod' ? '' : '1',
    });
    if (code !== 0) throw new Error(`The web app could not be built:\n\n${output.trim()}\n`);
    finishPage(draft);
    await compressFolder(draft);
    copyEditorFonts(draft);
    writeFileSync(`${draft}/.sources`, hash);
    const old = `${draft}-old`;
    if (existsSync(webFolder)) renameSync(webFolder, old);
    renameSync(draft, webFolder);
    rmSync(old, { recursive: true, force: true });
  } finally {
    clean();
    process.off('exit', clean);
  }
}
