import { call, put, select } from 'typed-redux-saga';
import { log, trackEvent } from '@/core/activity/appActivitySlice';
import {
  fetchIntroSubtitlesLines,
  saveIntroSubtitlesLines,
  setFetchingIntroSubtitlesLines,
  setIntroSubtitlesLines,
  updateIntroSubtitlesLines,
} from '@/data/content/open_vesk/createVeskActions';
import {
  fetchingIntroSubtitlesLinesSelector,
  introSubtitlesLinesSelector,
  introSubtitlesSelector,
  veskNameSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { type KeptSave, thingOf } from '@/data/content/saving/keptSaves';
import { showFailure } from '@/data/content/saving/showFailure';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { untilSaved } from '@/data/content/saving/untilSaved';
import { getSubtitlesLines, updateSubtitlesLines } from '@/data/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';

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
  payload,
}: ReturnType<typeof saveIntroSubtitlesLines>) {
  const { subtitlesId } = payload;
  const vesk = payload.vesk ?? {
    id: yield* select(selectedVeskIdSelector),
    name: yield* select(veskNameSelector),
  };
  const numbers = payload.lines.map(({ num }) => num);
  const kept: KeptSave = {
    id: `${thingOf('vesk', vesk.id)}: lines ${numbers.join()} of subtitles ${subtitlesId}`,
    parts: ['subtitles'],
    name: vesk.name,
    typed: {},
    again: saveIntroSubtitlesLines({ ...payload, vesk }),
  };
  yield* put(trackEvent({ event: 'update_subtitles_lines' }));
  const end = yield* untilSaved('saveIntroSubtitlesLinesSaga', kept, function* save({ again }) {
    const { lines, seen } = (again as ReturnType<typeof saveIntroSubtitlesLines>).payload;
    const { data: stored } = yield* call(getSubtitlesLines, subtitlesId);
    yield* call(updateSubtitlesLines, subtitlesId, lines);
    const known = [...seen, ...lines.map(({ line }) => line)];
    const isOverwriting = stored.lines.some(
      ({ num, line }) => numbers.includes(num) && !known.includes(line),
    );
    if (isOverwriting) yield* call(tellOverwritten, vesk.name, kept.parts);
    const isShown = (yield* select(introSubtitlesLinesSelector))?.id === subtitlesId;
    if (isShown) yield* put(updateIntroSubtitlesLines(lines));
    return isShown;
  });
  // The lines of another language are on their way: asking for these would end that.
  const fetched = Object.keys(yield* select(fetchingIntroSubtitlesLinesSelector));
  if (end?.saved && fetched.every(id => Number(id) === subtitlesId)) {
    yield* put(fetchIntroSubtitlesLines(subtitlesId));
  }
}
