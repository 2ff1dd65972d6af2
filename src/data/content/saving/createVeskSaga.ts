import {
  call,
  join,
  put,
  select,
  spawn,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { log, logError, setCurrentFlow } from '@/core/activity/appActivitySlice';
import { withRetry } from '@/core/http/withRetry';
import { addToDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { playlistPosted } from '@/data/content/open_playlist/createPlaylistSlice';
import { type InQuiz, newVeskOf } from '@/data/content/open_playlist/inQuiz';
import { EObjectType } from '@/data/content/records/feedRecords';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { makeQuizVesk } from '@/data/content/question/saveQuizQuestion';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import { newVeskCreated, setHasVesks, setVesks } from '@/data/content/vesks/veskActions';
import { createVesk } from '@/data/content/vesks/veskApi';
import { selectedVeskNumberSelector, veskSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { createOnce, type Origin, originSelector } from './createOnce';

type Creation = { vesk: VeskRecord } | { error: unknown };

interface Begun {
  processId?: string;
  /** Here and now, unless an earlier try has noted it. */
  origin?: Origin;
  isAgain?: boolean;
  /** It is made for a quiz. */
  inQuiz?: InQuiz;
  typed?: { questionState?: VeskQuestionState };
}

export const newVeskOriginSelector = (state: { auth: AuthState; vesk: VeskState }) =>
  originSelector(state.vesk.vesksMap)(state);

/** By `selectedVeskNumber`. */
const underWay = new Map<number, FixedTask<Creation | undefined>>();

/**
 * The vesk being worked on, which the server gets when the first part of it is saved. Whoever needs
 * it meanwhile waits for that one creation and gets the same vesk, also when the creator has gone on
 * to another one by then.
 */
export function* createVeskSaga({
  veskNumber: askedFor,
  ...begun
}: Begun & { veskNumber?: number } = {}): SagaGenerator<
  Partial<VeskRecord> & Pick<VeskRecord, 'id'>
> {
  const { selectedVesk, selectedVeskNumber, createdVesks } = yield* select(veskSelector);
  const veskNumber = askedFor ?? selectedVeskNumber;
  if (selectedVesk?.id && veskNumber === selectedVeskNumber) {
    return { ...selectedVesk, id: selectedVesk.id };
  }
  if (createdVesks[veskNumber]) return { id: createdVesks[veskNumber] };
  let creation = underWay.get(veskNumber);
  if (!creation?.isRunning()) {
    creation = yield* spawn(untilSignOut('createVeskSaga', createOnServer), veskNumber, begun);
    underWay.set(veskNumber, creation);
  }
  const result = yield* join(creation);
  if (!result) throw new Error('The user has signed out');
  if ('error' in result) throw result.error;
  return result.vesk;
}

function* createOnServer(
  veskNumber: number,
  { processId, isAgain = false, origin: noted, inQuiz, typed }: Begun,
): SagaGenerator<Creation> {
  const origin = noted ?? (yield* select(newVeskOriginSelector));
  const organization = inQuiz ? inQuiz.quiz.organization.id : origin.organization;
  try {
    if (!organization) throw new Error('The user has no organization to create a vesk in');
    const newVesk = { organization };
    yield* put(log({ event: 'createVeskSaga', processId, data: { newVesk } }));
    const errorContext = { data: { action: 'createVeskSaga', newVesk } };
    const vesk = yield* call(() =>
      withRetry(
        ({ attempt }) =>
          createOnce({
            isAgain: !inQuiz && (isAgain || attempt > 1),
            origin,
            type: EObjectType.vesk,
            isIt: ({ subject, no_sections }: VeskRecord) => !subject && no_sections,
            create: () =>
              inQuiz ? makeQuizVesk(newVeskOf(inQuiz), typed?.questionState) : createVesk(newVesk),
          }),
        { errorContext },
      ),
    );
    yield* put(log({ event: 'createVeskSaga: createVesk done', processId, data: { vesk } }));

    const isStillOpen = (yield* select(selectedVeskNumberSelector)) === veskNumber;
    const isOfThisFeed = (yield* select(activeOrganizationSelector)).id === organization;
    yield* put(newVeskCreated({ veskNumber, vesk }));
    if (isOfThisFeed) yield* put(setVesks([vesk]));
    if (inQuiz) return { vesk };
    yield* put(addToDrafts(vesk.id));
    if (isStillOpen) yield* put(setCurrentFlow({ veskId: vesk.id }));
    if (isOfThisFeed) {
      yield* put(setHasVesks(true));
      yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    }
    return { vesk };
  } catch (error) {
    yield* put(logError({ event: 'createVeskSaga: error', processId, error }));
    // A new quiz waits for it.
    if (inQuiz) yield* put(playlistPosted(inQuiz.quiz));
    return { error };
  }
}
