import type { Bytes, PhoneSystem } from './PhoneSystem';
import { SharedObject } from './SharedObject';

const types: Record<string, string> = { jpg: 'image/jpeg', mp4: 'video/mp4' };

interface UploadOptions {
  httpMethod: string;
  /** 1 is a form. */
  uploadType: number;
  headers?: Record<string, string>;
  fieldName?: string;
  mimeType?: string;
  parameters?: Record<string, string>;
}

/** iPhones leave the beginning out where a form names a file. */
export const fileOf = ({ device: { disk } }: PhoneSystem, address: string) => {
  const file = disk.get(address.startsWith('/') ? `file://${address}` : address);
  if (!file) throw new Error(`There is no file ${address}`);
  return file;
};

/** The module "FileSystem", on the disk of the phone. */
export function files(system: PhoneSystem) {
  const { disk } = system.device;

  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return disk.has(this.uri);
    }
    get size() {
      return disk.get(this.uri)?.length ?? 0;
    }
    /** Only their order counts. */
    get lastModified() {
      return [...disk.keys()].indexOf(this.uri);
    }
    get type() {
      return types[this.uri.split('.').at(-1)!] ?? null;
    }
    write(content: Bytes, { append = false } = {}) {
      const before = append ? [fileOf(system, this.uri)] : [];
      // Of another world, like all that the app makes.
      const added = new Uint8Array(content.buffer);
      disk.set(this.uri, new Uint8Array(Buffer.concat([...before, added])));
    }
    async copy(to: FileSystemFile) {
      disk.set(to.uri, fileOf(system, this.uri));
    }
    delete() {
      fileOf(system, this.uri);
      disk.delete(this.uri);
    }
    open() {
      const content = fileOf(system, this.uri);
      return {
        offset: 0,
        readBytes(length: number) {
          return content.slice(this.offset, this.offset + length);
        },
        close() {},
      };
    }
  }

  class FileSystemDirectory extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    private inside() {
      const folder = this.uri.replace(/\/?$/, '/');
      return [...disk.keys()].filter(uri => uri.startsWith(folder));
    }
    validatePath() {}
    get exists() {
      return this.inside().length > 0;
    }
    create() {}
    delete() {
      this.inside().forEach(uri => disk.delete(uri));
    }
    listAsRecords() {
      return this.inside().map(uri => ({ uri, isDirectory: false }));
    }
  }

  class FileSystemUploadTask extends SharedObject {
    private readonly abort = new AbortController();
    cancel() {
      this.abort.abort();
    }
    async start(url: string, { uri }: FileSystemFile, options: UploadOptions) {
      const content = fileOf(system, uri);
      const { httpMethod: method, parameters = {}, fieldName = 'file', mimeType: type } = options;
      const form = new FormData();
      for (const [name, value] of Object.entries(parameters)) form.append(name, value);
      form.append(fieldName, new Blob([content], { type }), uri.split('/').at(-1));
      const { signal } = this.abort;
      const answer = options.uploadType
        ? await fetch(url, { method, body: form, signal })
        : await fetch(url, { method, headers: options.headers, body: content, signal });
      this.emit('progress', { bytesSent: content.length, totalBytes: content.length });
      const headers = Object.fromEntries(answer.headers);
      return system.engine.own({ status: answer.status, headers, body: await answer.text() });
    }
  }

  return {
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask,
    async downloadFileAsync(url: string, folder: FileSystemDirectory) {
      const uri = `${folder.uri.replace(/\/?$/, '/')}${url.split('/').at(-1)}`;
      disk.set(uri, new Uint8Array(await (await fetch(url)).arrayBuffer()));
      return uri;
    },
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///bundle/',
  };
}
