import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';
import type { Store } from './Store';

const SAVE_DELAY_MS = 200;
/** After a failure, such as a full disk. */
const RETRY_DELAY_MS = 5000;

/** Keeps the store in one file, written whole or not at all. */
export class StateFile {
  private timer: NodeJS.Timeout | undefined;

  constructor(
    private readonly store: Store,
    private readonly path: string,
  ) {}

  /** False when there is none yet. */
  load() {
    this.lock();
    if (!existsSync(this.path)) return false;
    try {
      const isUnderstood = this.store.load(JSON.parse(readFileSync(this.path, 'utf8')));
      if (!isUnderstood) this.keepCopy();
    } catch (error) {
      const reason = error instanceof Error ? error.message : error;
      throw new Error(`${this.path} can't be read (${reason}). Move it away to start anew.`);
    }
    return true;
  }

  follow() {
    this.store.onChange(() => this.writeAfter(SAVE_DELAY_MS));
  }

  close() {
    if (this.timer) this.write();
    clearTimeout(this.timer);
    rmSync(this.lockPath, { force: true });
  }

  private get lockPath() {
    return `${this.path}.lock`;
  }

  /** Two servers on one file would write over each other. */
  private lock() {
    const holder = existsSync(this.lockPath) ? Number(readFileSync(this.lockPath, 'utf8')) : 0;
    if (holder !== process.pid && isRunning(holder)) {
      throw new Error(
        `${this.path} is in use by another server (process ${holder}). ` +
          'End it, or keep the records of this one elsewhere: DATA=.local/other.json. ' +
          `If that process is no server of this app, delete ${this.lockPath}.`,
      );
    }
    mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(this.lockPath, String(process.pid));
  }

  /** Another version of the app wrote it: what this one makes of it may be less. */
  private keepCopy() {
    let copy = `${this.path}.copy`;
    for (let number = 2; existsSync(copy); number++) copy = `${this.path}.copy-${number}`;
    copyFileSync(this.path, copy);
    console.log(`Not all of ${this.path} is understood. A copy stands in ${copy}.`);
  }

  private writeAfter(delay: number) {
    this.timer ??= setTimeout(() => this.write(), delay);
  }

  private write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    try {
      mkdirSync(dirname(this.path), { recursive: true });
      // It holds codes and session tokens.
      writeFileSync(`${this.path}.new`, JSON.stringify(this.store.save()), { mode: 0o600 });
      renameSync(`${this.path}.new`, this.path);
    } catch (error) {
      console.error(`The state could not be kept in ${this.path}, it is tried again:`, error);
      this.writeAfter(RETRY_DELAY_MS);
    }
  }
}

function isRunning(id: number) {
  if (!id) return false;
  try {
    // Sends nothing, but finds out.
    process.kill(id, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
