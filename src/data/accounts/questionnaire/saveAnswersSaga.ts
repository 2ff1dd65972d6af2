import { actionChannel, call, delay, put, race, select, take } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import {
  createUserQuestionnaire,
  updateUserQuestionnaire,
  getUserQuestionnaires,
} from './questionnaireApi';
import {
  areUserQuestionnairesLoadedSelector,
  saveUserQuestionnaire,
  setUserQuestionnaire,
  userQuestionnaireByQuestionnaireIdSelector,
  userQuestionnairesSelector,
} from './questionnaireSlice';
import { withNewerAnswers, withAnswersGiven } from './withAnswersGiven';
import { setUserQuestionnaires } from '@/data/accounts/questionnaire/questionnaireSlice';

const QUIET_MS = 1000;

/** Saves one after another: two creations at a time would leave two records. */
export function* saveAnswersSaga() {
  while (true) yield* call(untilSignOut('savesOfOneUser', savesOfOneUser));
}

function* savesOfOneUser() {
  const asked = yield* actionChannel(saveUserQuestionnaire);
  const save = reported('saveUserQuestionnaireSaga', saveUserQuestionnaireSaga);
  try {
    while (true) {
      let { payload: id } = yield* take(asked);
      while (true) {
        const { newer } = yield* race({ newer: take(asked), quiet: delay(QUIET_MS) });
        if (!newer) break;
        id = newer.payload;
      }
      yield* call(save, id);
    }
  } finally {
    asked.close();
  }
}

function* saveUserQuestionnaireSaga(questionnaireId: string) {
  const recordSelector = userQuestionnaireByQuestionnaireIdSelector(questionnaireId);
  // Without the stored record a user who has one would get a second.
  if (!(yield* select(areUserQuestionnairesLoadedSelector))) {
    yield* call(reported('loadUserQuestionnairesSaga', loadUserQuestionnairesSaga));
  }
  const record = yield* select(recordSelector);
  if (!record) throw new Error(`There are no answers to "${questionnaireId}" to save.`);
  const send = record.id === undefined ? createUserQuestionnaire : updateUserQuestionnaire;
  const stored = yield* call(send, record);
  const current = yield* select(recordSelector);
  if (current) yield* put(setUserQuestionnaire(withNewerAnswers(stored, current)));
}

export function* loadUserQuestionnairesSaga() {
  if (yield* select(areUserQuestionnairesLoadedSelector)) return;
  const loaded = yield* call(getUserQuestionnaires);
  const given = yield* select(userQuestionnairesSelector);
  yield* put(setUserQuestionnaires(withAnswersGiven(loaded, given)));
}
