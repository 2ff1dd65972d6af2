import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';

/** Kept between runs and resets, as drawing takes some seconds. */
export const clipFolder = resolve('.local/clips');

const making = new Map<string, Promise<string>>();

/** The path of a generated file, which is made when first asked for. */
export function makeOnce(name: string, make: (path: string) => Promise<void>) {
  const path = join(clipFolder, name);
  if (existsSync(path)) return Promise.resolve(path);
  const made = making.get(path) ?? makeWhole(path, make).finally(() => making.delete(path));
  making.set(path, made);
  return made;
}

async function makeWhole(path: string, make: (path: string) => Promise<void>) {
  mkdirSync(clipFolder, { recursive: true });
  // Other servers may make the same file, and pages read parts of it: the first one stays.
  const part = path.replace(/(\.\w+)$/, `.${process.pid}$1`);
  try {
    await make(part);
    if (!existsSync(path)) renameSync(part, path);
  } finally {
    rmSync(part, { force: true });
  }
  return path;
}
