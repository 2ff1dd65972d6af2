import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Store, StoredState } from './Store';

const SAVE_DELAY_MS = 200;

/** Keeps the store in one file, written whole or not at all. */
export class StateFile {
  private timer: NodeJS.Timeout | undefined;

  constructor(
    private readonly store: Store,
    private readonly path: string,
  ) {}

  /** False when there is none yet. */
  load() {
    if (!existsSync(this.path)) return false;
    try {
      this.store.load(JSON.parse(readFileSync(this.path, 'utf8')) as StoredState);
    } catch (error) {
      const reason = error instanceof Error ? error.message : error;
      throw new Error(`${this.path} can't be read (${reason}). Remove it to start anew.`);
    }
    return true;
  }

  follow() {
    this.store.onChange(() => {
      this.timer ??= setTimeout(() => this.write(), SAVE_DELAY_MS);
    });
  }

  close() {
    if (this.timer) this.write();
  }

  private write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    try {
      mkdirSync(dirname(this.path), { recursive: true });
      writeFileSync(`${this.path}.new`, JSON.stringify(this.store.save()));
      renameSync(`${this.path}.new`, this.path);
    } catch (error) {
      console.error(`The state could not be kept in ${this.path}:`, error);
    }
  }
}
