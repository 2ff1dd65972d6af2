import { put, takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { inPayload, sectionSaves } from '@/data/content/saving/sectionSaves';
import { saveIntroEnhancementsChangesSaga } from '@/data/content/intro/enhancementSaveSagas';
import {
  deleteVeskIntroSaga,
  editVeskIntroMediaSaga,
  type PickedIntro,
} from '@/data/content/intro/introSaveSagas';
import type { SummaryCard } from '@/data/content/records/veskRecords';
import { selectLocaleSaga } from '@/data/content/subtitles/selectLocaleSaga';
import * as lines from '@/data/content/subtitles/subtitlesLinesSagas';
import { takeOverIds } from '@/data/content/question/frontendIds';
import * as question from '@/data/content/question/questionSaveSagas';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { withStoredIds } from '@/data/content/question/withStoredIds';
import * as summary from '@/data/content/summary/summarySaveSagas';
import { veskSummaryCardsSelector } from '@/data/content/summary/veskSummarySelectors';
import type { SavedCards } from '@/data/content/summary/veskSummarySlice';
import { updateVeskData } from '@/data/content/vesks/veskActions';
import * as actions from './createVeskActions';
import { writtenParts } from './unsavedVeskParts';

/** Everything that saves the vesk being created or edited. */
export function* createVeskSagaWatcher() {
  const saveQuestion = sectionSaves(writtenParts.question, withStoredIds);
  yield* takeEvery(
    actions.editVeskQuestion,
    saveQuestion('editVeskQuestionSaga', question.editVeskQuestionSaga, veskQuestionSelector),
  );
  yield* takeEvery(
    actions.deleteVeskQuestion,
    saveQuestion('deleteVeskQuestionSaga', question.deleteVeskQuestionSaga),
  );

  const saveSummary = sectionSaves(
    writtenParts.summary,
    (cards: SummaryCard[], { sent, stored }: SavedCards) => takeOverIds(cards, sent, stored),
  );
  yield* takeEvery(
    actions.editVeskSummary,
    saveSummary('editVeskSummarySaga', summary.editVeskSummarySaga, veskSummaryCardsSelector),
  );
  yield* takeEvery(
    actions.deleteVeskSummary,
    saveSummary('deleteVeskSummarySaga', summary.deleteVeskSummarySaga),
  );

  const saveIntro = sectionSaves<PickedIntro>({ part: 'story' });
  yield* takeEvery(
    actions.editVeskIntroMediaData,
    saveIntro('editVeskIntroMediaSaga', editVeskIntroMediaSaga, inPayload),
  );
  yield* takeEvery(actions.deleteVeskIntro, saveIntro('deleteVeskIntroSaga', deleteVeskIntroSaga));

  yield* takeEvery(actions.updateVeskData, function* changeVesk({ payload: { veskId, body } }) {
    yield* put(updateVeskData(veskId, body));
  });

  yield* takeLatest(
    actions.fetchIntroSubtitlesLines,
    untilSignOut('fetchIntroSubtitlesLines', lines.fetchIntroSubtitlesLinesSaga),
  );
  yield* takeEvery(
    actions.saveIntroSubtitlesLines,
    untilSignOut('saveIntroSubtitlesLinesSaga', lines.saveIntroSubtitlesLinesSaga),
  );
  yield* takeEvery(
    actions.saveIntroEnhancementsChanges,
    untilSignOut('saveIntroEnhancementsChanges', saveIntroEnhancementsChangesSaga),
  );
  yield* takeLatest(actions.selectLocale, untilSignOut('selectLocaleSaga', selectLocaleSaga));
}
