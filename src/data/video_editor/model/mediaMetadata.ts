import { writeLine } from '@/core/tracking/consoleLines';

type Unread<Fields extends string> = Record<Fields, null>;

// Nothing is read from the files yet: whoever places them asks their player for length and size.

export const getImageMetadata: (image: {
  url: string;
}) => Promise<Unread<'width' | 'height' | 'mimeType'>> = async () => {
  writeLine('To implement getImageMetadata');
  return { width: null, height: null, mimeType: null };
};

export const getVideoMetadata: (video: {
  blob: Blob;
}) => Promise<Unread<'duration' | 'width' | 'height' | 'mimeType'>> = async () => {
  writeLine('To implement getVideoMetadata');
  return { duration: null, width: null, height: null, mimeType: null };
};
