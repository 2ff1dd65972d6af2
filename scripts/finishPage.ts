import { readFileSync, writeFileSync } from 'node:fs';
import { fillPage } from './fillPage.ts';

const sharedScript = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;

/** Fills in the page's settings, and keeps what only later screens share out of the first load. */
export function finishPage(folder: string) {
  const file = `${folder}/index.html`;
  const page = fillPage(readFileSync(file, 'utf8'))
    // `installLazyParts` loads it together with the first screen that is split off.
    .replace(sharedScript, '<script>window.__SHARED__ = "$1"</script>');
  writeFileSync(file, page);
}
