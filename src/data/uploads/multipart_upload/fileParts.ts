import type { FileSlice, LocalFile } from '@/platform/files/localFile';

export const calculatePartsNum = (fileSize: number, partSize: number) =>
  Math.ceil(fileSize / partSize);

/** 1, 2, ... as the storage counts. */
export const buildPartsNumArray = (count: number) =>
  Array.from({ length: count }, (_, index) => index + 1);

/** The file in pieces of one size, with a shorter last one. Nothing is read yet. */
export function splitIntoChunks(file: LocalFile, partSize: number): FileSlice[] {
  return buildPartsNumArray(calculatePartsNum(file.size, partSize)).map(number =>
    file.slice((number - 1) * partSize, Math.min(number * partSize, file.size)),
  );
}
