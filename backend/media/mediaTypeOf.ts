import { open } from 'node:fs/promises';

/** By the first bytes of a file, as uploads say little about what they are. */
const signatures: [type: string, starts: RegExp][] = [
  ['image/png', /^\x89PNG/],
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/avif', /^.{4}ftypavi[fs]/s],
  ['image/heic', /^.{4}ftyp(hei|mif)/s],
  ['image/svg+xml', /^\s*(<\?xml[^>]*>\s*)?<svg/],
  ['video/webm', /^.E\xdf\xa3/s],
  ['video/quicktime', /^.{4}ftypqt/s],
  ['audio/mp4', /^.{4}ftypM4A/s],
  ['video/mp4', /^.{4}ftyp/s],
  ['audio/wav', /^RIFF.{4}WAVE/s],
  ['audio/ogg', /^OggS/],
  ['audio/flac', /^fLaC/],
  ['audio/mpeg', /^(ID3|\xff[\xe2-\xff])/],
  // Playlists among them.
  ['text/plain', /^[\t\n\r -~]+$/],
];

export async function mediaTypeOf(path: string) {
  const file = await open(path);
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(256), 0, 256, 0);
    const start = buffer.toString('latin1', 0, bytesRead);
    return signatures.find(([, starts]) => starts.test(start))?.[0] ?? 'application/octet-stream';
  } finally {
    await file.close();
  }
}
