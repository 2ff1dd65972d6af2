import { i18n } from '@/core/texts/i18n';
import { generateTalkingAvatar } from '@/data/video_editor/assets/cloudAssetsSlice';
import { refreshCanvas, saveVideo } from '@/data/video_editor/videoEditorActions';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import type { EditorStore } from '../../edits/editorStore';
import { placeNew } from '../../edits/placeNew';
import { trackItemStep } from '../../uploads/trackItemStep';
import { dropLocalFile, keepLocalFile } from '../../uploads/localFiles';
import { lookOf } from '../../uploads/newMediaSize';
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
  placeNew(store, { id, type: 'image', ...lookOf('image', fileMeta, frame) }, { duration });
  letItTalk(store, id, { file, dataUrl: await readDataUrl(file), text });
}

interface Talk {
  file: File;
  dataUrl: string;
  text: string;
}

function letItTalk(store: EditorStore, id: string, talk: Talk) {
  const { dispatch, getState } = store;
  const step = trackItemStep(store, id);
  step.show(i18n.t('videoEditor.avatar.making'));
  dispatch(
    generateTalkingAvatar({
      ...talk,
      onCreate: ({ cloudAsset }) => step.end({ type: 'video', cloudAssetId: cloudAsset.id }),
      onCacheReady: ({ cloudAssetCache }) => {
        dropLocalFile(id);
        const item = timelineItemSeletor(id)(getState());
        const length = cloudAssetCache.video?.duration;
        if (!item || !length || !Number.isFinite(length)) return;
        const { cloudAssetId, start } = item;
        dispatch(updateTimelineItem({ id, cloudAssetId, end: start + length }));
        dispatch(refreshCanvas());
        dispatch(saveVideo({}));
      },
      onFail: ({ error }) =>
        step.fail({
          label: i18n.t('videoEditor.avatar.failed'),
          errorCode: 'avatar',
          error,
          retry: () => letItTalk(store, id, talk),
        }),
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
