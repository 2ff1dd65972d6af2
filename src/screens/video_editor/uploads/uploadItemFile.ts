import { i18n } from '@/core/texts/i18n';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { createCloudAsset } from '@/data/video_editor/assets/cloudAssetsSlice';
import {
  refreshCanvas,
  updateTimelineItemWithCloudAssetDuration,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { renameClipFile } from '../timeline/pictures/clipPictures';
import { trackItemStep } from './trackItemStep';
import { dropLocalFile } from './localFiles';
import { newMediaSize } from './newMediaSize';

export type ItemFile = Pick<
  CloudAsset,
  'fileType' | 'fileMeta' | 'originalSrc' | 'originalData'
> & { file: File };

/** Sends the file of an item that is already on the timeline; a failure stays on it, to be tried again. */
export function uploadItemFile(store: EditorStore, id: string, source: ItemFile) {
  const step = trackItemStep(store, id);
  let shownPercent = -1;
  const show = (percent: number) => {
    if (percent === shownPercent) return;
    shownPercent = percent;
    step.show(i18n.t('videoEditor.uploading', { percent }));
  };
  show(0);

  let isStored = false;
  store.dispatch(
    createCloudAsset({
      ...source,
      onProgress: ({ sent, total }) => {
        if (!isStored) show(Math.floor((99 * sent) / Math.max(total, 1)));
      },
      onCreate: ({ cloudAsset }) => {
        isStored = true;
        renameClipFile(id, cloudAsset.id);
        step.end({ cloudAssetId: cloudAsset.id, ...learnedSize(store, id, source, cloudAsset) });
        if (source.fileType === 'video' && !source.fileMeta.duration) {
          store.dispatch(updateTimelineItemWithCloudAssetDuration({ timelineItemId: id }));
          store.dispatch(updateVideoDuration());
          store.dispatch(refreshCanvas());
        }
      },
      onCacheReady: () => dropLocalFile(id),
      onFail: ({ error }) => {
        // The file is safe: only its copy for the canvas is missing, and the chosen one still shows.
        if (isStored) return;
        step.fail({
          label: i18n.t('videoEditor.uploadFailed'),
          errorCode: 'upload',
          error,
          retry: () => uploadItemFile(store, id, source),
        });
      },
    }),
  );
}

/** The server knows the size of films that this browser can't read; a size given by hand stays. */
function learnedSize(
  { getState }: EditorStore,
  id: string,
  { fileType, fileMeta }: ItemFile,
  asset: CloudAsset,
) {
  const frame = videoResolutionSeletor(getState());
  const item = timelineItemSeletor(id)(getState());
  if (fileMeta.width || fileType !== 'video' || !frame || !item) return {};
  const guessed = newMediaSize(fileType, fileMeta, frame);
  const isAsPlaced = item.width === guessed.width && item.height === guessed.height;
  return isAsPlaced ? newMediaSize(fileType, asset.fileMeta, frame) : {};
}
