import { Zip, ZipDeflate } from 'fflate';
import { addressOfFile } from '@/platform/files/fileAddress';
import type { ZipDocuments } from './zipDocumentsType';

/** In a browser the documents are the private files of the page's site. */
export const zipDocuments: ZipDocuments = async folder => {
  const documents = await navigator.storage.getDirectory();
  const source = await documents.getDirectoryHandle(folder);
  const archive = await documents.getFileHandle(`${folder}.zip`, { create: true });
  const target = await archive.createWritable();

  // Piece by piece: the folder may be larger than the memory.
  let written = Promise.resolve();
  const zip = new Zip((error, bytes) => {
    written = written.then(() => {
      if (error) throw error;
      return target.write(bytes as Uint8Array<ArrayBuffer>);
    });
  });
  try {
    for await (const { path, file } of filesIn(source)) {
      const entry = new ZipDeflate(path);
      zip.add(entry);
      for await (const bytes of piecesOf(file)) {
        entry.push(bytes);
        await written;
      }
      entry.push(new Uint8Array(), true);
    }
    zip.end();
    await written;
    await target.close();
  } catch (error) {
    await target.abort().catch(() => undefined);
    throw error;
  }
  return addressOfFile(await archive.getFile());
};

async function* filesIn(
  folder: FileSystemDirectoryHandle,
  path = '',
): AsyncGenerator<{ path: string; file: File }> {
  for await (const entry of folder.values()) {
    const name = path + entry.name;
    if (entry.kind === 'directory') {
      yield* filesIn(entry as FileSystemDirectoryHandle, `${name}/`);
    } else yield { path: name, file: await (entry as FileSystemFileHandle).getFile() };
  }
}

async function* piecesOf(file: File) {
  const reader = file.stream().getReader();
  for (let next = await reader.read(); !next.done; next = await reader.read()) yield next.value;
}
