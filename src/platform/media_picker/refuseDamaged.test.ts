import { expect, test } from '@jest/globals';
import { refuseDamaged } from './refuseDamaged';

const box = (type: string, length: number, claimed = length + 8) => {
  const bytes = Buffer.alloc(length + 8);
  bytes.writeUInt32BE(claimed);
  bytes.write(type, 4);
  return bytes;
};
const ftyp = box('ftyp', 16);
const [moov, mdat] = [box('moov', 90), box('mdat', 500)];
/** A header of 3 bytes, and a segment that says how long it is. */
const webm = (length: number, size: number[]) =>
  Buffer.concat([
    Buffer.from([0x1a, 0x45, 0xdf, 0xa3, 0x83, 1, 2, 3, 0x18, 0x53, 0x80, 0x67, ...size]),
    Buffer.alloc(length),
  ]);

test.each([
  ['an empty file', [], 'EmptyFile'],
  ['a film', [ftyp, moov, mdat]],
  ['a film whose index comes last', [ftyp, mdat, moov]],
  ['one whose last part has no size', [ftyp, moov, box('mdat', 500, 0)]],
  ['a photo of an iPhone', [ftyp, box('meta', 90), mdat]],
  ['one that broke off in its pictures', [ftyp, moov, mdat.subarray(0, 300)], 'DamagedFile'],
  ['one that broke off before its index', [ftyp, mdat], 'DamagedFile'],
  ['WebM', [webm(200, [0x40, 200])]],
  ['WebM that broke off', [webm(100, [0x40, 200])], 'DamagedFile'],
  ['a recording of a browser', [webm(100, [0x01, ...Array<number>(7).fill(0xff)])]],
  ['what isn’t known', [Buffer.from('RIFF....AVI and what follows')]],
])('%s', async (_, parts, problem = undefined) => {
  const failure = await refuseDamaged(new Blob(parts)).catch((error: Error) => error.name);
  expect(failure).toBe(problem);
});
