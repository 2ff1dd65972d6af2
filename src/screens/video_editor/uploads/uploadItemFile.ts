import { i18n } from '@/core/texts/i18n';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { createCloudAsset } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { EditorStore } from '../edits/editorStore';
import { itemStep } from './itemStep';
import { dropLocalFile } from './localFiles';

export type ItemFile = Pick<
  CloudAsset,
  'fileType' | 'fileMeta' | 'originalSrc' | 'originalData'
> & { file: File };

/** Sends the file of an item that is already on the timeline; a failure stays on it, to be tried again. */
export function uploadItemFile(store: EditorStore, id: string, source: ItemFile) {
  const step = itemStep(store, id);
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
        step.end({ cloudAssetId: cloudAsset.id });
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
