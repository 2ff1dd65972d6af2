import type { TextIn } from '@/core/texts/textKey';
import { i18n } from '@/core/texts/i18n';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { MAX_ASSET_FILE_SIZE_MB } from '@/data/video_editor/model/editorConstants';
import type { NewTimelineItem, Placement } from '@/data/video_editor/videoEditorActions';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { refuseDamaged } from '@/platform/media_picker/refuseDamaged';
import { createUuid } from '@/platform/random/createUuid';
import { toast } from '@/ui/toasts/toast';
import { type EditorStore, noteOpenFilm } from '../edits/editorStore';
import { placeNew } from '../edits/placeNew';
import { getPlayhead, getSoundStart } from '../edits/playback';
import { select } from '../edits/selection';
import { showItem } from '../edits/showItem';
import { keepLocalFile } from './localFiles';
import { lookOf } from './newMediaSize';
import { getFileType, readFileMeta } from './readFileMeta';
import { uploadItemFile, type ItemFile } from './uploadItemFile';

type Place = Pick<Placement, 'start'>;

/**
 * Puts chosen files into the film, one after the other from the playhead on. Sounds begin there; they
 * come last, when it is known how long the film gets.
 */
export async function addFiles(store: EditorStore, files: readonly File[], place: Place = {}) {
  const isStillOpen = noteOpenFilm(store);
  const from = place.start ?? getPlayhead(store);
  let start = from;
  const added: string[] = [];
  for (const file of files.toSorted((a, b) => Number(isSound(a)) - Number(isSound(b)))) {
    const fileType = getFileType(file);
    const refuse = (reason: TextIn<'videoEditor.files'>) =>
      toast(i18n.t(`videoEditor.files.${reason}`, { name: file.name, megabytes }));
    if (!fileType) {
      refuse('unknown');
      continue;
    }
    if (file.size === 0) {
      refuse('empty');
      continue;
    }
    if (file.size > MAX_ASSET_FILE_SIZE_MB * 1024 * 1024) {
      refuse('tooLarge');
      continue;
    }
    const fileMeta = await refuseDamaged(file)
      .then(() => readFileMeta(file, fileType))
      .catch(() => null);
    if (!fileMeta) {
      refuse('unreadable');
      continue;
    }
    if (!isStillOpen()) return;
    const { name, size, type } = file;
    const originalData = { name, size, type };
    const placed = addMedia(
      store,
      { file, fileType, fileMeta, originalSrc: 'local', originalData },
      { start: isSound(file) ? (place.start ?? getSoundStart(store, from)) : start },
    );
    if (placed) added.push(placed.id);
    if (placed && !isSound(file)) start = placed.end;
  }
  // The first one is what the canvas shows.
  if (added.length > 1) {
    select(store, added[0]);
    showItem(store, added[0]);
  }
}

const isSound = (file: File) => getFileType(file) === 'audio';

const megabytes = MAX_ASSET_FILE_SIZE_MB;

/** The item is there at once and can be edited; its file follows. */
export function addMedia(store: EditorStore, source: ItemFile, place: Place = {}) {
  const id = createUuid();
  keepLocalFile(id, source.file);
  const placed = placeMedia(store, source, { id }, place);
  uploadItemFile(store, id, source);
  return placed;
}

/** Puts a file, or what the film has of it already, where newcomers look for it. */
export function placeMedia(
  store: EditorStore,
  { fileType, fileMeta }: Pick<CloudAsset, 'fileType' | 'fileMeta'>,
  item: Omit<NewTimelineItem, 'type'>,
  { start }: Place = {},
) {
  const frame = videoResolutionSeletor(store.getState());
  if (!frame) return undefined;
  const media = { ...item, type: fileType, ...lookOf(fileType, fileMeta, frame) };
  return placeNew(store, media, { start, duration: fileMeta.duration ?? undefined });
}
