import { closeSync, openSync, readSync } from 'node:fs';
import { nanoid } from 'nanoid';
import type { FormPart } from '../server/forms';
import { Refusal } from '../server/Refusal';
import type { MediaFiles } from '../store/MediaFiles';

/** As much as the app lets one pick. */
const MAX_BYTES = 250 * 1024 ** 2;

/** How files of each kind begin. */
const kinds: [extension: string, start: RegExp][] = [
  ['png', /^\x89PNG\r\n/],
  ['jpg', /^\xff\xd8\xff/],
  ['gif', /^GIF8[79]a/],
  ['webp', /^RIFF.{4}WEBP/s],
  ['avif', /^.{4}ftypavi[fs]/s],
  ['heic', /^.{4}ftyp(hei|hev|mif|msf)/s],
  ['bmp', /^BM/],
];

/** Keeps an uploaded picture under a name that nobody can guess, and gives its address. */
export function keepPicture(
  { path, size }: FormPart & { path: string },
  folder: string,
  files: MediaFiles,
) {
  if (size > MAX_BYTES) throw new Refusal(413, 'The picture is larger than 250 MB.');
  const start = readStart(path);
  const kind = kinds.find(([, begins]) => begins.test(start));
  if (!kind) throw new Refusal(400, 'This file is no picture that can be shown.');
  return files.keep(path, `${folder}/${nanoid()}.${kind[0]}`);
}

function readStart(path: string) {
  const bytes = Buffer.alloc(16);
  const file = openSync(path, 'r');
  try {
    readSync(file, bytes);
  } finally {
    closeSync(file);
  }
  return bytes.toString('latin1');
}
