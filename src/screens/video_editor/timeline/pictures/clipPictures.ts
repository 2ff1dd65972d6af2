import { createTurns } from '@/platform/storage/createTurns';
import {
  drawStrip,
  type FilmFrames,
  readFilm,
  readFirstFrame,
  readPicture,
  readSound,
} from './readMedia';

/** What a clip shows of its file, by kind of file. */
export type ClipPicture =
  | { kind: 'picture'; url: string; width: number }
  /** Along the whole time of the file, in seconds. */
  | { kind: 'strip'; url: string; duration: number };

/** One file after the other, so that editing stays fluid meanwhile; films, which take longest, apart. */
const filmsInTurn = createTurns();
const othersInTurn = createTurns();

/** Drawn once for all clips of a file; strips of films anew for another scale. */
const films = new Map<string, Promise<FilmFrames>>();
const pictures = new Map<string, Promise<ClipPicture>>();

function once<Result>(map: Map<string, Promise<Result>>, key: string, read: () => Promise<Result>) {
  const known = map.get(key);
  if (known) return known;
  const result = read();
  map.set(key, result);
  // Another copy of the file may be readable.
  result.catch(() => map.delete(key));
  return result;
}

/** A file that was stored has another key from then on; nothing of it is read again. */
export function renameClipFile(from: string, to: string) {
  const [film, picture] = [films.get(from), pictures.get(from)];
  if (film) films.set(to, film);
  if (picture) pictures.set(to, picture);
}

/** Addresses of files on this device may end at any time: what is behind them is taken at once. */
async function holdFile(source: string | Blob) {
  const isOnDevice = typeof source === 'string' && source.startsWith('blob:');
  return isOnDevice ? (await fetch(source)).blob() : source;
}

const LAST_LOOK_MS = 5000;

async function readFile<Result>(file: string | Blob, read: (url: string) => Promise<Result>) {
  if (typeof file === 'string') return read(file);
  const url = URL.createObjectURL(file);
  try {
    return await read(url);
  } finally {
    // A player that has been let go may still ask for a part of its file.
    setTimeout(() => URL.revokeObjectURL(url), LAST_LOOK_MS);
  }
}

interface ClipFile {
  type: string;
  /** The same for all clips of the file. */
  key: string;
  source: string | Blob;
}

/** Of a film its first frame, which is there long before the others. */
export const getClipPicture = ({ type, key, source }: ClipFile) =>
  once(pictures, key, async (): Promise<ClipPicture> => {
    const file = await holdFile(source);
    return othersInTurn(async () => {
      if (type === 'audio') return { kind: 'strip', ...(await readFile(file, readSound)) };
      const read = type === 'video' ? readFirstFrame : readPicture;
      return { kind: 'picture', ...(await readFile(file, read)) };
    });
  });

export const getFilmStrip = ({ key, source }: ClipFile, scale: number) =>
  once(pictures, `${key} ${scale}`, async (): Promise<ClipPicture> => {
    const film = await once(films, key, async () => {
      const file = await holdFile(source);
      return filmsInTurn(() => readFile(file, readFilm));
    });
    return { kind: 'strip', url: await drawStrip(film, scale), duration: film.duration };
  });

/** When the editor closes. */
export function releaseClipPictures() {
  for (const picture of pictures.values()) {
    picture.then(
      ({ url }) => URL.revokeObjectURL(url),
      () => undefined,
    );
  }
  pictures.clear();
  films.clear();
}
