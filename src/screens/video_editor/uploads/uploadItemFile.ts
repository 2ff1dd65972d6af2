import { i18n } from '@/core/texts/i18n';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { createCloudAsset } from '@/data/video_editor/assets/cloudAssetsSlice';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import { clearStateForTimelineItem, saveVideo } from '@/data/video_editor/videoEditorActions';
import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  deleteProcessingTimelineItemState,
  setProcessingTimelineItemState,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import type { EditorStore } from '../edits/editorStore';
import { dropLocalFile } from './localFiles';

export type ItemFile = Pick<
  CloudAsset,
  'fileType' | 'fileMeta' | 'originalSrc' | 'originalData'
> & { file: File };

/** Sends the file of an item that is already on the timeline; a failure stays on it, to be tried again. */
export function uploadItemFile(store: EditorStore, id: string, source: ItemFile) {
  const { dispatch, getState } = store;
  let shownPercent = -1;
  const isThere = () => timelineItemSeletor(id)(getState()) !== null;
  const show = (percent: number) => {
    if (percent === shownPercent || !isThere()) return;
    shownPercent = percent;
    const label = i18n.t('videoEditor.uploading', { percent });
    dispatch(
      setProcessingTimelineItemState({
        timelineItemId: id,
        label,
        isProcessing: true,
        isDone: false,
      }),
    );
  };
  show(0);

  let isStored = false;
  dispatch(
    createCloudAsset({
      ...source,
      onProgress: ({ sent, total }) => {
        if (!isStored) show(Math.floor((99 * sent) / Math.max(total, 1)));
      },
      onCreate: ({ cloudAsset }) => {
        isStored = true;
        // Another film may be open by now.
        if (!isThere()) return;
        dispatch(updateTimelineItem({ id, cloudAssetId: cloudAsset.id }));
        dispatch(deleteProcessingTimelineItemState({ timelineItemId: id }));
        dispatch(saveVideo({}));
      },
      onCacheReady: () => dropLocalFile(id),
      onFail: ({ error }) => {
        // The file is safe: only its copy for the canvas is missing, and the chosen one still shows.
        if (isStored || !isThere()) return;
        const retryFunctionId = createUuid();
        retryFunctions[retryFunctionId] = () => {
          dispatch(clearStateForTimelineItem({ timelineItemId: id }));
          uploadItemFile(store, id, source);
        };
        dispatch(
          setProcessingTimelineItemState({
            timelineItemId: id,
            label: i18n.t('videoEditor.uploadFailed'),
            isProcessing: false,
            isDone: false,
            retryFunctionId,
            errorCode: 'upload',
            error,
          }),
        );
      },
    }),
  );
}
