import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { runTool } from './runTool.ts';
import { sourcesHash } from './sourcesHash.ts';

const folder = '.local/phone';

/**
 * Bundles the app for phones when something it is made of has changed: as `npm run bundle` does, but before it
 * becomes bytecode. Answers the file.
 */
export async function buildPhone(os: 'android' | 'ios') {
  const file = `${folder}/${os}.js`;
  const stamp = `${folder}/${os}.sources`;
  const hash = sourcesHash();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === hash) return file;
  console.log(`Bundling the app for ${os}. This takes some seconds ...`);
  mkdirSync(folder, { recursive: true });
  // An interrupted build, or two at once, never leave half an app.
  const draft = `${file}-${process.pid}`;
  const options = {
    platform: os,
    'entry-file': 'index.ts',
    'bundle-output': draft,
    'sourcemap-output': `${draft}.map`,
    dev: 'false',
    minify: 'false',
    bytecode: 'false',
  };
  const { code, output } = await runTool(
    ['expo', 'export:embed', ...Object.entries(options).flatMap(([name, to]) => [`--${name}`, to])],
    { env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' } },
  );
  if (code !== 0) throw new Error(`The app could not be bundled for ${os}:\n\n${output.trim()}`);
  renameSync(`${draft}.map`, `${file}.map`);
  renameSync(draft, file);
  writeFileSync(stamp, hash);
  return file;
}
