import type {
  CloudAssetFileMeta,
  CloudAssetFileType,
} from '@/data/video_editor/assets/cloudAssetRecords';

/** By what the system says of the file, which goes by its name. */
export function getFileType({ type }: { type: string }): CloudAssetFileType | null {
  if (type === 'image/gif') return 'gif';
  const [kind] = type.split('/');
  return kind === 'image' || kind === 'video' || kind === 'audio' ? kind : null;
}

/** Size and length, as far as the browser knows the kind of film; rejects for what nobody can read. */
export async function readFileMeta(
  file: File,
  fileType: CloudAssetFileType,
): Promise<CloudAssetFileMeta> {
  const url = URL.createObjectURL(file);
  try {
    const found =
      fileType === 'image' || fileType === 'gif'
        ? await readPicture(url)
        : await readPlayer(url, fileType).catch(async (error: unknown) => {
            if (fileType === 'video' && (await isFilm(file))) return unknown;
            throw error;
          });
    return { ...found, mimeType: file.type };
  } finally {
    URL.revokeObjectURL(url);
  }
}

const unknown = { width: null, height: null, duration: null };

/** By its first bytes: the server can read many films that this browser can't. */
const isFilm = async (file: File) =>
  /^....(ftyp|moov|mdat|wide|free)|^.E\xdf\xa3|^RIFF....AVI/s.test(
    String.fromCharCode(...new Uint8Array(await file.slice(0, 16).arrayBuffer())),
  );

async function readPicture(url: string) {
  const image = new Image();
  image.src = url;
  await image.decode();
  return { width: image.naturalWidth, height: image.naturalHeight, duration: null };
}

async function readPlayer(url: string, kind: 'video' | 'audio') {
  const player = document.createElement(kind);
  const next = (event: string) =>
    new Promise<void>((resolve, reject) => {
      player.addEventListener(event, () => resolve(), { once: true });
      player.addEventListener('error', () => reject(new Error('The file can not be played')), {
        once: true,
      });
    });
  const isThere = next('loadedmetadata');
  player.preload = 'metadata';
  player.src = url;
  await isThere;
  if (player.duration === Infinity) {
    // Recordings of a browser say how long they are only at their end.
    const isAtEnd = next('durationchange');
    player.currentTime = 1e9;
    await isAtEnd;
  }
  const { duration } = player;
  // Films whose pictures this browser can't decode have no size; the server may still do.
  const { videoWidth = 0, videoHeight = 0 } = player as Partial<HTMLVideoElement>;
  player.removeAttribute('src');
  player.load();
  return {
    width: videoWidth || null,
    height: videoHeight || null,
    duration: Number.isFinite(duration) ? duration : null,
  };
}
