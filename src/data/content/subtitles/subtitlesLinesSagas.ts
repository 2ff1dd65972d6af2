import { call, put, select } from 'typed-redux-saga';
import { log, trackEvent } from '@/core/activity/appActivitySlice';
import {
  fetchIntroSubtitlesLines,
  type saveIntroSubtitlesLines,
  setFetchingIntroSubtitlesLines,
  setIntroSubtitlesLines,
  updateIntroSubtitlesLines,
} from '@/data/content/open_vesk/createVeskActions';
import {
  fetchingIntroSubtitlesLinesSelector,
  introSubtitlesLinesSelector,
  introSubtitlesSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { showFailure } from '@/data/content/saving/showFailure';
import { getSubtitlesLines, updateSubtitlesLines } from '@/data/content/vesks/veskApi';

/** Taken latest: a newer request ends this one, also for the same subtitles. */
export function* fetchIntroSubtitlesLinesSaga({
  payload: id,
}: ReturnType<typeof fetchIntroSubtitlesLines>) {
  // The marks of requests that this one has ended.
  for (const other of Object.keys(yield* select(fetchingIntroSubtitlesLinesSelector))) {
    yield* put(setFetchingIntroSubtitlesLines({ id: Number(other), isFetching: false }));
  }
  yield* put(setFetchingIntroSubtitlesLines({ id, isFetching: true }));
  const end = setFetchingIntroSubtitlesLines({ id, isFetching: false });
  yield* put(log({ event: 'fetchIntroSubtitlesLines', data: { id } }));
  try {
    const { data } = yield* call(getSubtitlesLines, id);
    // The track may have gone with its vesk or intro.
    const isWanted = (yield* select(introSubtitlesSelector))?.some(track => track.id === id);
    yield* put(isWanted ? setIntroSubtitlesLines(data) : end);
  } catch (error) {
    yield* put(end);
    yield* call(showFailure, 'fetchIntroSubtitlesLines', error);
  }
}

/** The saves run one after another: of two corrections of a line the later one has to stay. */
export function* saveIntroSubtitlesLinesSaga({
  payload: { subtitlesId, lines, onError },
}: ReturnType<typeof saveIntroSubtitlesLines>) {
  yield* put(trackEvent({ event: 'update_subtitles_lines' }));
  try {
    yield* call(updateSubtitlesLines, subtitlesId, lines);
    const shown = yield* select(introSubtitlesLinesSelector);
    if (shown?.id !== subtitlesId) return;
    yield* put(updateIntroSubtitlesLines(lines));
    // The lines of another language are on their way: asking for these would end that.
    const fetched = Object.keys(yield* select(fetchingIntroSubtitlesLinesSelector));
    if (fetched.every(id => Number(id) === subtitlesId)) {
      yield* put(fetchIntroSubtitlesLines(subtitlesId));
    }
  } catch (error) {
    yield* call(showFailure, 'saveIntroSubtitlesLinesSaga', error);
    onError?.();
  }
}
