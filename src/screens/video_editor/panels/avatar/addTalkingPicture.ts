import { i18n } from '@/core/texts/i18n';
import { generateTalkingAvatar } from '@/data/video_editor/assets/cloudAssetsSlice';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import {
  clearStateForTimelineItem,
  refreshCanvas,
  saveVideo,
  updateTimelineItemLayer,
} from '@/data/video_editor/videoEditorActions';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  deleteProcessingTimelineItemState,
  setProcessingTimelineItemState,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import type { EditorStore } from '../../edits/editorStore';
import { placeItem } from '../../edits/placeItem';
import { lookOf } from '../../uploads/addFiles';
import { dropLocalFile, keepLocalFile } from '../../uploads/localFiles';
import { readFileMeta } from '../../uploads/readFileMeta';

/** Spoken at an easy pace. */
const WORDS_PER_S = 2.2;

/** The picture is there at once; it begins to speak when its film has been made. */
export async function addTalkingPicture(store: EditorStore, file: File, text: string) {
  const fileMeta = await readFileMeta(file, 'image');
  const frame = videoResolutionSeletor(store.getState());
  if (!frame) return;
  const id = createUuid();
  keepLocalFile(id, file);
  const duration = Math.max(2, text.trim().split(/\s+/).length / WORDS_PER_S);
  placeItem(store, { id, type: 'image', ...lookOf('image', fileMeta, frame) }, { duration });
  letItTalk(store, id, { file, dataUrl: await readDataUrl(file), text });
}

interface Talk {
  file: File;
  dataUrl: string;
  text: string;
}

function letItTalk(store: EditorStore, id: string, talk: Talk) {
  const { dispatch, getState } = store;
  const isThere = () => timelineItemSeletor(id)(getState()) !== null;
  const step = { timelineItemId: id, isDone: false };
  const label = i18n.t('videoEditor.avatar.making');
  dispatch(setProcessingTimelineItemState({ ...step, label, isProcessing: true }));
  dispatch(
    generateTalkingAvatar({
      ...talk,
      onCreate: ({ cloudAsset }) => {
        // Another film may be open by now.
        if (!isThere()) return;
        dispatch(updateTimelineItem({ id, type: 'video', cloudAssetId: cloudAsset.id }));
        dispatch(deleteProcessingTimelineItemState({ timelineItemId: id }));
        dispatch(saveVideo({}));
      },
      onCacheReady: ({ cloudAssetCache }) => {
        dropLocalFile(id);
        const item = timelineItemSeletor(id)(getState());
        const length = cloudAssetCache.video?.duration;
        if (!item || !length || !Number.isFinite(length)) return;
        dispatch(updateTimelineItem({ id, end: item.start + length }));
        // It may have grown into the next one.
        dispatch(updateTimelineItemLayer({ timelineItemId: id }));
        dispatch(refreshCanvas());
        dispatch(saveVideo({}));
      },
      onFail: ({ error }) => {
        if (!isThere()) return;
        const retryFunctionId = createUuid();
        retryFunctions[retryFunctionId] = () => {
          dispatch(clearStateForTimelineItem({ timelineItemId: id }));
          letItTalk(store, id, talk);
        };
        dispatch(
          setProcessingTimelineItemState({
            ...step,
            label: i18n.t('videoEditor.avatar.failed'),
            isProcessing: false,
            retryFunctionId,
            errorCode: 'avatar',
            error,
          }),
        );
      },
    }),
  );
}

const readDataUrl = (file: File) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
