import { randomBytes } from 'node:crypto';

const SIZE = 100_000;

// A blue square of 8 x 8.
const picture = Buffer.from(
  '/9j/4AAQSkZJRgABAgAAAQABAAD//gAQTGF2YzU4LjQyLjEwMAD/2wBDAAg+Pkk+SVVVVVVVVWRdZGhoaGRkZGRoaGhwcHCDg4' +
    'NwcHBoaHBwfHyDg4+Tj4eHg4eTk5ubm7q6srLZ2eD/////xABMAAEBAAAAAAAAAAAAAAAAAAAABgEBAQAAAAAAAAAAAAAA' +
    'AAAABgcQAQAAAAAAAAAAAAAAAAAAAAARAQAAAAAAAAAAAAAAAAAAAAD/wAARCAAIAAgDASIAAhEAAxEA/9oADAMBAAIRAxEA' +
    'PwCSAV4Rf//Z',
  'base64',
);

/** A picture whose size lies in comments that don't compress: only its way here takes time. */
export const speedTestImage = Buffer.concat([
  picture.subarray(0, 2),
  ...Array.from({ length: 2 }, () => comment(SIZE / 2)),
  picture.subarray(2),
]);

function comment(size: number) {
  const head = Buffer.from([0xff, 0xfe, 0, 0]);
  head.writeUInt16BE(size + 2, 2);
  return Buffer.concat([head, randomBytes(size)]);
}
