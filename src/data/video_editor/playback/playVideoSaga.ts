import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';
import { videoEditorData } from '@/data/video_editor/model/videoEditorData';
import { updateCanvasSaga } from '@/data/video_editor/placement/placementSagas';
import {
  currentSecondsSeletor,
  currentSecondsWithIsPlayingSeletor,
  isPlayingSeletor,
  recordingTimelineItemIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setCurrentSeconds, setIsPlaying } from '@/data/video_editor/videoEditorSlice';
import { getNextKeyframeBySeconds } from './keyframes';

/**
 * Nothing runs between two keyframes: the films play by themselves, and whoever shows the playhead
 * reads the clock.
 */
export function* playVideoSaga(): SagaGenerator<void> {
  yield* put(setIsPlaying(true));
  const isRecording = (yield* select(recordingTimelineItemIdSelector)) !== null;
  const { duration = 0 } = (yield* select(videoConfigSeletor)) ?? {};
  let seconds = yield* select(currentSecondsSeletor);
  videoEditorData.startPlayingTs = Date.now();
  if (!isRecording && seconds >= duration) {
    seconds = 0;
    yield* put(setCurrentSeconds(seconds));
    yield* call(updateCanvasSaga);
  }

  while (true) {
    const config = yield* select(videoConfigSeletor);
    const isAtEnd = !config || seconds >= config.duration;
    if (isAtEnd) {
      // A recorder goes on, and stops the playing itself.
      if (isRecording) return;
      yield* put(setIsPlaying(false));
      yield* put(setCurrentSeconds(config?.duration ?? 0));
      return;
    }
    const next = getNextKeyframeBySeconds(config, seconds);
    const now = yield* select(currentSecondsWithIsPlayingSeletor);
    yield* delay(Math.max(0, next.seconds - now) * 1000);
    if (!(yield* select(isPlayingSeletor))) return;
    // On a busy machine several moments may have passed: only the last one is shown.
    const reached = yield* select(currentSecondsWithIsPlayingSeletor);
    seconds = Math.max(next.seconds, Math.min(reached, config.duration));
    yield* call(updateCanvasSaga, { payload: { seconds } });
  }
}
