import { i18n } from '@/core/texts/i18n';
import { endWaitingRecording, waitingItems } from '@/data/video_editor/lifecycle/waitingItems';
import { timelineLayerAcceptByType } from '@/data/video_editor/model/layerAcceptGroups';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import {
  addToTimeline,
  playVideo,
  refreshCanvas,
  saveVideo,
} from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  canvasItemsSeletor,
  isPlayingSeletor,
  timelineItemSeletor,
  videoConfigSeletor,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  addUndo,
  removeUndoRedoById,
  setRecordingEnd,
  setRecordingTimelineItemId,
  undo,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import { toast } from '@/ui/toasts/toast';
import { liveTake } from '../../canvas/canvasState';
import type { EditorStore } from '../../edits/editorStore';
import { FRAMES_PER_SECOND, getPlayhead, getSoundStart, pause, seek } from '../../edits/playback';
import { select } from '../../edits/selection';
import { keepLocalFile } from '../../uploads/localFiles';
import { readFileMeta } from '../../uploads/readFileMeta';
import { uploadItemFile } from '../../uploads/uploadItemFile';

export type TakeKind = 'audio' | 'video';

/** Its item grows in steps of so many seconds. */
const STEP_S = 0.5;

/**
 * A recording takes its place on the timeline from the playhead on, while the rest of the film plays.
 * `onPaused` is called when the creator stops the film, and the recording with it.
 */
export function beginTake(
  store: EditorStore,
  kind: TakeKind,
  stream: MediaStream,
  onPaused: () => void,
) {
  const { dispatch, getState } = store;
  const config = videoConfigSeletor(getState());
  if (!config) return undefined;
  const id = createUuid();
  if (kind === 'audio') seek(store, getSoundStart(store));
  const start = getPlayhead(store);
  const look = kind === 'video' ? lookOfTake(store, config) : {};
  dispatch(
    addToTimeline({
      timelineItem: { id, type: kind, ...look },
      start,
      duration: STEP_S,
      ...placeOfTake(store, kind),
    }),
  );
  if (kind === 'video') liveTake.set({ itemId: id, stream });
  select(store, id);
  dispatch(setRecordingTimelineItemId(id));
  dispatch(refreshCanvas());
  // Before whatever is edited meanwhile.
  dispatch(addUndo({ id }));
  dispatch(playVideo());

  const grow = () => {
    if (!isPlayingSeletor(getState())) {
      onPaused();
      return;
    }
    const seconds = getPlayhead(store);
    dispatch(updateTimelineItem({ id, end: seconds + 2 * STEP_S }));
    dispatch(refreshCanvas({ seconds }));
  };
  const timer = setInterval(grow, STEP_S * 1000);

  return {
    /** The item keeps what was recorded; without anything it goes. */
    async finish(recording: Blob) {
      clearInterval(timer);
      pause(store);
      const { type } = recording;
      const file = new File([recording], i18n.t(`videoEditor.record.${kind}Name`), { type });
      const fileMeta = await readFileMeta(file, kind).catch(() => null);
      const seconds = fileMeta?.duration ?? null;
      liveTake.set(null);
      dispatch(setRecordingTimelineItemId(null));
      // The creator may have gone on: the film gets the recording all the same.
      const isLeft = waitingItems.has(id);
      if (!isLeft && !timelineItemSeletor(id)(getState())) return;
      const end = { id, seconds };
      if (isLeft) endWaitingRecording(end);
      else dispatch(setRecordingEnd(end));
      if (fileMeta && seconds) {
        const { name, size } = file;
        const originalData = { name, size, type };
        keepLocalFile(id, file);
        const source = {
          file,
          fileType: kind,
          fileMeta,
          originalSrc: 'local',
          originalData,
        } as const;
        uploadItemFile(store, id, source);
      } else if (!isLeft) {
        toast(i18n.t('videoEditor.record.failed'));
        dispatch(removeUndoRedoById({ id }));
        if (!getState().videoEditor.nextUndo) dispatch(undo());
      }
      dispatch(refreshCanvas());
      if (!isLeft) showEnd(store, id);
      dispatch(saveVideo({}));
    },
  };
}

/** The next take begins there, so the playhead doesn't go back to the start. */
function showEnd(store: EditorStore, id: string) {
  const end = timelineItemSeletor(id)(store.getState())?.end;
  if (end === undefined) return;
  const isLast = end === videoDurationSeletor(store.getState());
  seek(store, isLast ? end : end - 1 / FRAMES_PER_SECOND);
}

/** A layer of its own: nobody knows yet how long it gets. */
function placeOfTake({ getState }: EditorStore, kind: TakeKind) {
  const layers = videoConfigSeletor(getState())?.timelineLayers ?? [];
  const accepted = acceptTypesByTimelineLayerIdSelector(getState());
  if (kind === 'video') return { afterLayerId: layers.at(-1)?.id };
  const lastSound = layers.findLast(({ id }) => accepted[id] === timelineLayerAcceptByType.audio);
  return lastSound ? { afterLayerId: lastSound.id } : { beforeLayerId: layers.at(0)?.id };
}

/** Over a film that plays already, the camera's picture stands in a corner. */
function lookOfTake(store: EditorStore, { resolution, itemsMap, duration }: TimelineVideoConfig) {
  const { width, height } = resolution;
  // At its very end the film still shows its last picture, and nothing goes on beneath the new one.
  const isSeen =
    getPlayhead(store) < duration &&
    canvasItemsSeletor(store.getState()).some(
      ({ timelineItemId }) => itemsMap[timelineItemId]?.type !== 'audio',
    );
  if (!isSeen) return { width, height };
  const side = Math.round(Math.min(width, height) * 0.36);
  const gap = Math.round(side * 0.14);
  return { width: side, height: side, x: width - side / 2 - gap, y: height - side / 2 - gap };
}
