import { Directory, File, Paths } from 'expo-file-system';
import { safeExtension } from '@/platform/files/safeExtension';
import { createTurns } from '@/platform/storage/createTurns';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import { MOST_DRAFTS, type ClipDraft, type ClipDrafts } from './clipDraftsType';

interface StoredDraft extends ClipDraft {
  /** Names in the folder: its own address changes with updates of the app. */
  clip: string;
  thumbnail: string | null;
}

const KEY = 'clip-drafts';

/** A clip takes a while to be copied: what is discarded meanwhile must not come back. */
const inTurn = createTurns();

const read = async () => JSON.parse((await deviceStorage.getItem(KEY)) ?? '[]') as StoredDraft[];
const write = (drafts: StoredDraft[]) => deviceStorage.setItem(KEY, JSON.stringify(drafts));

const fileOf = (name: string) => new File(Paths.document, 'clips', name);

function drop({ clip, thumbnail }: StoredDraft) {
  for (const name of [clip, thumbnail]) if (name && fileOf(name).exists) fileOf(name).delete();
}

async function copy(address: string, id: string) {
  const folder = new Directory(Paths.document, 'clips');
  folder.create({ intermediates: true, idempotent: true });
  const name = `${id}.${safeExtension(address, 'mp4')}`;
  await new File(address).copy(fileOf(name), { overwrite: true });
  return name;
}

async function addThumbnail(id: string, address: string) {
  const picture = String(await extractThumbnail(address));
  await inTurn(async () => {
    const drafts = await read();
    // It may have been finished or deleted meanwhile.
    if (!drafts.some(draft => draft.id === id)) return;
    const thumbnail = await copy(picture, id);
    await write(drafts.map(draft => (draft.id === id ? { ...draft, thumbnail } : draft)));
  });
}

export const clipDrafts: ClipDrafts = {
  list: () =>
    inTurn(async () =>
      (await read()).map(({ clip: _clip, thumbnail, ...draft }) => ({
        ...draft,
        thumbnail: thumbnail && fileOf(thumbnail).uri,
      })),
    ),
  open: id =>
    inTurn(async () => {
      const draft = (await read()).find(each => each.id === id);
      if (!draft || !fileOf(draft.clip).exists) throw new Error('This draft is gone.');
      return fileOf(draft.clip).uri;
    }),
  save: (draft, address) =>
    inTurn(async () => {
      const drafts = await read();
      const known = drafts.find(({ id }) => id === draft.id);
      const files = known ?? { clip: await copy(address, draft.id), thumbnail: null };
      const others = drafts.filter(each => each !== known);
      await write([{ ...files, ...draft }, ...others.slice(0, MOST_DRAFTS - 1)]);
      others.slice(MOST_DRAFTS - 1).forEach(drop);
      // The clip is safe first: its picture can take seconds.
      if (!files.thumbnail) addThumbnail(draft.id, address).catch(() => undefined);
    }),
  remove: id =>
    inTurn(async () => {
      const drafts = await read();
      await write(drafts.filter(draft => draft.id !== id));
      drafts.filter(draft => draft.id === id).forEach(drop);
    }),
};
