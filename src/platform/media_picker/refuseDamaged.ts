import type { LocalFile } from '@/platform/files/localFile';
import { DamagedFile, EmptyFile } from './pickErrors';

/** Downloads that broke off look like whole films until the server fails on them. */
export async function refuseDamaged(file: LocalFile) {
  if (file.size === 0) throw new EmptyFile();
  if (await isCutOff(file)) throw new DamagedFile();
}

/** Longer headers than this stand in no film, in bytes. */
const HEADER = 64;
/** Films for streams consist of thousands of parts: the first tell enough. */
const MOST_BOXES = 200;

async function isCutOff(file: LocalFile) {
  const header = await read(file, 0);
  if (textOf(header, 4).match(/ftyp|moov|mdat|wide|free|skip/)) return lacksBoxes(file);
  const isMatroska = header.byteLength > 12 && header.getUint32(0) === 0x1a45dfa3;
  return isMatroska && isSegmentCutOff(header, file.size);
}

const read = async (file: LocalFile, at: number) =>
  new DataView(await file.slice(at, Math.min(at + HEADER, file.size)).arrayBuffer());

const textOf = (bytes: DataView, at: number) =>
  bytes.byteLength < at + 4
    ? ''
    : String.fromCharCode(...[0, 1, 2, 3].map(offset => bytes.getUint8(at + offset)));

/**
 * MP4 and QuickTime: pictures and sound in "mdat", and in "moov" how to read them. Photos of phones are such
 * files, too, and have "meta" for it.
 */
async function lacksBoxes(file: LocalFile) {
  let isReadable = false;
  let at = 0;
  for (let box = 0; box < MOST_BOXES && at + 8 <= file.size; box += 1) {
    const header = await read(file, at);
    const type = textOf(header, 4);
    let size = header.getUint32(0);
    if (size === 1 && header.byteLength >= 16) {
      size = header.getUint32(8) * 2 ** 32 + header.getUint32(12);
    }
    // The last one may leave its size open.
    if (size === 0) size = file.size - at;
    if (size < 8) break;
    const isWhole = at + size <= file.size;
    if (!isWhole && (type === 'mdat' || type === 'moov')) return true;
    isReadable ||= type === 'moov' || type === 'meta';
    at += size;
  }
  return !isReadable;
}

/** WebM: one segment after the header. Recordings of a browser don't say how long it is. */
function isSegmentCutOff(header: DataView, fileSize: number) {
  const head = readSize(header, 4);
  const segment = head && head.end + head.size;
  if (!segment || segment + 12 > header.byteLength) return false;
  if (header.getUint32(segment) !== 0x18538067) return false;
  const found = readSize(header, segment + 4);
  return found !== undefined && found.end + found.size > fileSize;
}

/** As many bytes as the first one has leading zeros, and one more; all ones for "unknown". */
function readSize(bytes: DataView, at: number) {
  const first = bytes.getUint8(at);
  const length = Math.clz32(first) - 23;
  if (length > 8 || at + length > bytes.byteLength) return undefined;
  let size = first & (2 ** (8 - length) - 1);
  for (let offset = 1; offset < length; offset += 1) {
    size = size * 256 + bytes.getUint8(at + offset);
  }
  const isUnknown = size >= 2 ** (7 * length) - 1;
  return isUnknown ? undefined : { size, end: at + length };
}
