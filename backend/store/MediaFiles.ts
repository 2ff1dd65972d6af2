import { mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve, sep } from 'node:path';
import { localAddress } from '../server/localAddress';

/** Uploaded and generated files, served under /files/. */
export class MediaFiles {
  readonly folder: string;
  private readonly isTemporary: boolean;

  /** Without a folder the files live as long as the process. */
  constructor(folder?: string) {
    this.isTemporary = !folder;
    this.folder = resolve(folder ?? mkdtempSync(join(tmpdir(), 'vesks-')));
    mkdirSync(this.folder, { recursive: true });
  }

  /** The whole path of a file on the disk, never one outside the folder. */
  path(name: string) {
    const path = resolve(this.folder, name);
    if (!path.startsWith(this.folder + sep)) throw new Error(`"${name}" is no file name.`);
    return path;
  }

  address(name: string) {
    return localAddress(`/files/${name}`);
  }

  /** Moves an uploaded file here and gives its address. */
  keep(from: string, name: string) {
    mkdirSync(dirname(this.path(name)), { recursive: true });
    renameSync(from, this.path(name));
    return this.address(name);
  }

  write(name: string, content: string | Buffer) {
    mkdirSync(dirname(this.path(name)), { recursive: true });
    writeFileSync(this.path(name), content);
    return this.address(name);
  }

  clear() {
    for (const name of readdirSync(this.folder)) {
      rmSync(join(this.folder, name), { recursive: true, force: true });
    }
  }

  close() {
    if (this.isTemporary) rmSync(this.folder, { recursive: true, force: true });
  }
}
