import { keptRecording } from '@/platform/camera/keptRecording.web';
import { addressOfFile } from '@/platform/files/fileAddress';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import type { RescueFilm } from './rescueFilmType';

/** A page that is closed while it records has kept what it had. */
export const rescueFilm: RescueFilm = async keep => {
  const recording = await keptRecording.read();
  const address = recording && addressOfFile(recording);
  // The first moments may have no picture yet.
  const isFilm = address && (await extractThumbnail(address).catch(() => null));
  if (isFilm) await keep(address);
  await keptRecording.drop();
};
