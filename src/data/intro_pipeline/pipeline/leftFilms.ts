import { call, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { failureOf } from '@/core/errors/failureOf';
import { reported } from '@/core/workflows/reported';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { nameOfIntro } from '@/data/content/intro/nameOfIntro';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { setVesks } from '@/data/content/vesks/veskActions';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import type { OrderedFilm, TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { readVideo } from '@/data/video_editor/lifecycle/readVideo';
import { findLeftFilms, forgetUpload, type VideoOnItsWay } from '../uploads/lostUploads';
import { prepareState } from './introPipelineState';
import { findRun, settle, startRun } from './introRuns';
import { retried } from '@/core/workflows/retried';

// The server makes a film whoever waits for it. What puts it into its vesk is the next page that comes.

/** Those that were on their way when a page of this device ended. */
export function* takeUpFilms(): SagaGenerator<void> {
  if ((yield* select(userIdSelector)) === undefined) return;
  for (const film of yield* call(findLeftFilms)) {
    yield* spawn(reported('takeUpFilmsSaga', takeUpNoted), film);
  }
}

function* takeUpNoted({ veskId, videoId }: VideoOnItsWay) {
  try {
    const { data: vesk } = yield* retried(() => fetchVesk(veskId));
    // Tells whether another cover was chosen.
    yield* put(setVesks([vesk]));
    const video = yield* retried(() => readVideo(videoId!));
    if (video) yield* call(takeUpFilm, vesk, video);
  } catch (error) {
    if (failureOf(error) === 'gone') forgetUpload(veskId);
    throw error;
  }
}

/** The film of this video, whichever device has ordered it. */
export function* takeUpFilm(vesk: VeskRecord, timelineVideo: TimelineVideo): SagaGenerator<void> {
  const { id: veskId, organization: organizationId } = vesk;
  const { duration, film: noted } = timelineVideo.config;
  const isLeft = ({ videoId, ...film }: VideoOnItsWay) =>
    film.veskId === veskId && videoId === timelineVideo.id;
  const isOrdered = noted?.veskId === veskId && noted.introBefore !== undefined;
  const left = isOrdered ? noted : (yield* call(findLeftFilms)).find(isLeft);
  if (!left || findRun(({ state }) => state.veskId === veskId)) return;

  const { introBefore = '', coverBefore = vesk.linked_cover_url || null }: Partial<OrderedFilm> =
    left;
  const film = isOrdered ? { ...noted, introBefore: undefined } : undefined;
  const video = { timelineVideo, film, videoMeta: { duration } };
  const state = yield* call(prepareState, video, {
    veskId,
    introBefore,
    coverBefore,
    organizationId,
    veskNumber: 0,
  });
  // It has arrived, or another one has taken its place.
  if (nameOfIntro(vesk) !== introBefore) yield* call(settle, state);
  else yield* call(startRun, state, video);
}
