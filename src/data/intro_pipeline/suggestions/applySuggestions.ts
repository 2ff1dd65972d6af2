import { fork, type SagaGenerator } from 'typed-redux-saga';
import type { IntroTrackingRun } from '@/data/content/subtitles/introTracking';
import { setNameAndCoverSuggestionsSaga } from './nameAndCoverSuggestions';
import { setQuestionSuggestionSaga, setSummarySuggestionSaga } from './sectionSuggestions';

/**
 * Puts what the AI has made of the spoken intro into the new vesk, wherever the creator has not been
 * at work: what was written by hand stays.
 */
export function* applySuggestions(run: IntroTrackingRun): SagaGenerator<void> {
  yield* fork(setNameAndCoverSuggestionsSaga, run);
  yield* fork(setQuestionSuggestionSaga, run);
  yield* fork(setSummarySuggestionSaga, run);
}
