import { createReadStream, createWriteStream, mkdirSync, writeFileSync } from 'node:fs';
import { rename, rm } from 'node:fs/promises';
import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { crc32 } from 'node:zlib';
import { Refusal } from '../server/Refusal';
import type { MediaFiles } from '../store/MediaFiles';
import type { StoredPart, StoredUpload } from './uploadRecords';

const MIN_PART_BYTES = 5 * 1024 * 1024;

/**
 * Writes a part where it belongs in the whole file: all parts but the last are of one size, so each
 * knows its place, and nothing has to be joined. The last one waits beside it.
 */
export async function writePart(
  body: Readable,
  part: number,
  size: number,
  upload: Readonly<StoredUpload>,
  files: MediaFiles,
): Promise<StoredPart> {
  mkdirSync(files.path('parts'), { recursive: true });
  const isLast = part === upload.partCount;
  const path = isLast ? lastPart(upload, files) : otherParts(upload, files);
  if (!isLast) writeFileSync(path, '', { flag: 'a' });
  const options = isLast ? {} : { flags: 'r+', start: (part - 1) * size };
  let sum = 0;
  body.on('data', (chunk: Buffer) => {
    sum = crc32(chunk, sum);
  });
  await pipeline(body, createWriteStream(path, options));
  return { etag: `"${sum.toString(16).padStart(8, '0')}-${size}"`, size };
}

/** Gives the path of the whole file. */
export async function finishParts(upload: Readonly<StoredUpload>, files: MediaFiles) {
  const { parts, partCount } = upload;
  const last = lastPart(upload, files);
  if (partCount === 1) return last;
  const { size } = parts[1];
  for (let part = 1; part < partCount; part += 1) {
    if (parts[part].size !== size || size < MIN_PART_BYTES) {
      const rule = `All parts but the last have one size, at least ${MIN_PART_BYTES} bytes.`;
      throw new Refusal(400, rule);
    }
  }
  const whole = `${otherParts(upload, files)}-whole`;
  await rename(otherParts(upload, files), whole);
  const end = { flags: 'r+', start: (partCount - 1) * size };
  await pipeline(createReadStream(last), createWriteStream(whole, end));
  await rm(last, { force: true });
  return whole;
}

const otherParts = ({ uploadId }: StoredUpload, files: MediaFiles) =>
  files.path(`parts/${uploadId}`);
const lastPart = ({ uploadId }: StoredUpload, files: MediaFiles) =>
  files.path(`parts/${uploadId}-last`);
