import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';

const folders = ['src', 'public', 'scripts'];
const files = [
  'index.html',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
];
const isTest = /\.test\.tsx?$/;

/** Changes with everything the web build is made of: sources, settings and packages. */
export function sourcesHash() {
  const hash = createHash('sha256');
  const inFolders = folders.flatMap(folder =>
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter(entry => entry.isFile() && !isTest.test(entry.name))
      .map(entry => `${entry.parentPath}/${entry.name}`),
  );
  for (const file of [...files, ...inFolders.sort()]) {
    const bytes = readFileSync(file);
    hash.update(`${file} ${bytes.length}\n`).update(bytes);
  }
  const settings = Object.keys(process.env).filter(name => name.startsWith('VESKS_'));
  for (const name of settings.sort()) hash.update(`${name}=${process.env[name]}\n`);
  return hash.digest('hex');
}
