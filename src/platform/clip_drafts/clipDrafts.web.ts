import { addressOfFile } from '@/platform/files/fileAddress';
import { openLocalFile } from '@/platform/files/openLocalFile';
import { createTurns } from '@/platform/storage/createTurns';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import { MOST_DRAFTS, type ClipDraft, type ClipDrafts } from './clipDraftsType';

interface StoredDraft extends ClipDraft {
  thumbnail: Blob | null;
  musicFile: Blob | null;
}

/** A clip takes a while to be written: what is discarded meanwhile must not come back. */
const inTurn = createTurns();

const settled = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => reject(request.error as Error));
  });

/** One store knows the drafts, the other has their clips. */
async function stores(mode: IDBTransactionMode) {
  const opening = indexedDB.open('vesks-clips', 1);
  opening.addEventListener('upgradeneeded', () => {
    opening.result.createObjectStore('drafts', { keyPath: 'id' });
    opening.result.createObjectStore('clips');
  });
  const database = await settled(opening);
  const transaction = database.transaction(['drafts', 'clips'], mode);
  const done = new Promise<void>((resolve, reject) => {
    transaction.addEventListener('complete', () => resolve());
    // A full disk ends it like this.
    transaction.addEventListener('abort', () => reject(transaction.error as Error));
  }).finally(() => database.close());
  // Reading transactions are waited for through their requests.
  done.catch(() => undefined);
  return {
    drafts: transaction.objectStore('drafts'),
    clips: transaction.objectStore('clips'),
    done,
  };
}

const newestFirst = (drafts: StoredDraft[]) => drafts.sort((a, b) => b.savedAt - a.savedAt);

async function addThumbnail(id: string, address: string) {
  const thumbnail = (await extractThumbnail(address)) as Blob;
  const { drafts, done } = await stores('readwrite');
  const draft = await settled<StoredDraft | undefined>(drafts.get(id));
  // It may have been finished or deleted meanwhile.
  if (draft) drafts.put({ ...draft, thumbnail });
  await done;
}

export const clipDrafts: ClipDrafts = {
  async list() {
    const { drafts } = await stores('readonly');
    const stored = await settled<StoredDraft[]>(drafts.getAll());
    return newestFirst(stored).map(({ thumbnail, musicFile, ...draft }) => ({
      ...draft,
      thumbnail: thumbnail && addressOfFile(thumbnail),
      music: draft.music && musicFile && { ...draft.music, uri: addressOfFile(musicFile) },
    }));
  },
  async open(id) {
    const { clips } = await stores('readonly');
    const clip = await settled<Blob | undefined>(clips.get(id));
    if (!clip) throw new Error('This draft is gone.');
    return addressOfFile(clip);
  },
  save: (draft, address) =>
    inTurn(async () => {
      const clip = (await openLocalFile(address)) as Blob;
      const musicFile = draft.music && ((await openLocalFile(draft.music.uri)) as Blob);
      const { drafts, clips, done } = await stores('readwrite');
      const stored = await settled<StoredDraft[]>(drafts.getAll());
      const known = stored.find(({ id }) => id === draft.id);
      drafts.put({ ...draft, thumbnail: known?.thumbnail ?? null, musicFile });
      if (!known) {
        clips.put(clip, draft.id);
        for (const { id } of newestFirst(stored).slice(MOST_DRAFTS - 1)) {
          drafts.delete(id);
          clips.delete(id);
        }
      }
      await done;
      // The clip is safe first: its picture can take seconds.
      if (!known?.thumbnail) addThumbnail(draft.id, address).catch(() => undefined);
    }),
  remove: id =>
    inTurn(async () => {
      const { drafts, clips, done } = await stores('readwrite');
      drafts.delete(id);
      clips.delete(id);
      await done;
    }),
};
