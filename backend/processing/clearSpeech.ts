import { extname } from 'node:path';
import { OF_MEDIA, runFfmpeg } from '../media/ffmpeg';
import type { MediaFiles } from '../store/MediaFiles';

/** Cuts rumble and hiss, and makes quiet words louder. */
const FILTER = 'highpass=f=90,lowpass=f=9000,dynaudnorm';

/**
 * The same film with clearer speech. Undefined for films without sound and where there is no ffmpeg:
 * then both versions share one file.
 */
export async function clearSpeech(name: string, files: MediaFiles) {
  const extension = extname(name);
  const cleared = `${name.slice(0, -extension.length)}-clear${extension}`;
  const sound = extension === '.webm' ? 'libvorbis' : 'aac';
  const options = `-map 0:v? -map 0:a -c:v copy -af ${FILTER} -c:a ${sound} -strict -2`.split(' ');
  try {
    await runFfmpeg([...OF_MEDIA, '-i', files.path(name), ...options, files.path(cleared)]);
    return files.address(cleared);
  } catch {
    return undefined;
  }
}
