import { Directory, File, Paths } from 'expo-file-system';
import { forgetFilming, wasFilming } from './filming';
import type { RescueFilm } from './rescueFilmType';

/**
 * Android ends apps behind its camera. That goes on writing into a file of the picker's, but its answer comes
 * before there is a script to take it, and the picker's own `getPendingResultAsync` gives nothing.
 */
export const rescueFilm: RescueFilm = async keep => {
  const films = pickedFilms();
  if (await wasFilming()) {
    const last = films.at(-1);
    // Empty when nothing was filmed.
    if (last?.size) await keep(last.uri);
    await forgetFilming();
  }
  films.forEach(film => film.delete());
};

/** The oldest first. The picker copies each film and deletes none: the drafts have what is still needed. */
function pickedFilms() {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return [];
  return folder
    .list()
    .filter(each => each instanceof File)
    .filter(({ type }) => type?.startsWith('video/'))
    .sort((one, other) => (one.lastModified ?? 0) - (other.lastModified ?? 0));
}
