import { i18n } from '@/core/texts/i18n';
import type { CloudAssetFileType } from '@/data/video_editor/assets/cloudAssetRecords';
import { MAX_ASSET_FILE_SIZE_MB } from '@/data/video_editor/model/editorConstants';
import type { Placement } from '@/data/video_editor/videoEditorActions';
import { videoResolutionSeletor, videoSeletor } from '@/data/video_editor/videoEditorSelectors';
import { createUuid } from '@/platform/random/createUuid';
import { toast } from '@/ui/toasts/toast';
import type { EditorStore } from '../edits/editorStore';
import { placeItem } from '../edits/placeItem';
import { getPlayhead } from '../edits/playback';
import { select } from '../edits/selection';
import { keepLocalFile } from './localFiles';
import { newMediaSize } from './newMediaSize';
import { getFileType, readFileMeta } from './readFileMeta';
import { uploadItemFile, type ItemFile } from './uploadItemFile';

type Place = Pick<Placement, 'start' | 'layerId'>;

/** Puts chosen files into the film, one after the other from the playhead on; sounds begin there. */
export async function addFiles(store: EditorStore, files: readonly File[], place: Place = {}) {
  const first = place.start ?? getPlayhead(store);
  const videoId = videoSeletor(store.getState())?.id;
  let start = first;
  const added: string[] = [];
  for (const file of files) {
    const fileType = getFileType(file);
    const refuse = (reason: string) => toast(i18n.t(reason, { name: file.name, megabytes }));
    if (!fileType) {
      refuse('videoEditor.files.unknown');
      continue;
    }
    if (file.size > MAX_ASSET_FILE_SIZE_MB * 1024 * 1024) {
      refuse('videoEditor.files.tooLarge');
      continue;
    }
    const fileMeta = await readFileMeta(file, fileType).catch(() => null);
    if (!fileMeta) {
      refuse('videoEditor.files.unreadable');
      continue;
    }
    // The creator has gone on to another film.
    if (videoSeletor(store.getState())?.id !== videoId) return;
    const { name, size, type } = file;
    const originalData = { name, size, type };
    const isSound = fileType === 'audio';
    const placed = addMedia(
      store,
      { file, fileType, fileMeta, originalSrc: 'local', originalData },
      { ...place, start: isSound ? first : start },
    );
    if (placed) added.push(placed.id);
    if (placed && !isSound) start = placed.end;
  }
  // The first one is what the canvas shows.
  if (added.length > 1) select(store, added[0]);
}

const megabytes = MAX_ASSET_FILE_SIZE_MB;

/** The item is there at once and can be edited; its file follows. */
export function addMedia(store: EditorStore, source: ItemFile, place: Place = {}) {
  const frame = videoResolutionSeletor(store.getState());
  if (!frame) return undefined;
  const { fileType, fileMeta, file } = source;
  const { width, height, duration } = fileMeta;
  const id = createUuid();
  keepLocalFile(id, file);
  const placed = placeItem(
    store,
    { id, type: fileType, ...lookOf(fileType, { width, height }, frame) },
    { ...place, duration: duration ?? undefined },
  );
  uploadItemFile(store, id, source);
  return placed;
}

export const lookOf = (
  fileType: CloudAssetFileType,
  { width, height }: { width: number | null; height: number | null },
  frame: { width: number; height: number },
) =>
  fileType === 'audio'
    ? {}
    : newMediaSize(fileType, { width: width ?? 0, height: height ?? 0 }, frame);
