import { Directory, File, Paths } from 'expo-file-system';
import { getPendingResultAsync } from 'expo-image-picker';
import type { RescueFilm } from './rescueFilmType';

/** Android ends apps behind its camera and its gallery, and gives the film to the next start. */
export const rescueFilm: RescueFilm = async keep => {
  const left = pickedFilms();
  const result = await getPendingResultAsync();
  const picked = (result && 'assets' in result && result.assets) || [];
  for (const { type, uri, duration } of picked) {
    if (type !== 'video') continue;
    await keep(uri, (duration ?? 0) / 1000);
    left.push(new File(uri));
  }
  left.forEach(film => film.delete());
};

/** The picker copies each film and deletes none. Of an earlier run's the drafts have what is still needed. */
function pickedFilms() {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return [];
  return folder.list().filter(each => each instanceof File && each.type.startsWith('video/'));
}
