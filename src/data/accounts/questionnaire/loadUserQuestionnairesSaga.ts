import { call, put, select } from 'typed-redux-saga';
import { setUserQuestionnaires } from '@/data/accounts/profile/questionnaireActions';
import { getUserQuestionnaires } from './questionnaireApi';
import {
  areUserQuestionnairesLoadedSelector,
  userQuestionnairesSelector,
} from './questionnaireSlice';
import { withAnswersGiven } from './withAnswersGiven';

export function* loadUserQuestionnairesSaga() {
  if (yield* select(areUserQuestionnairesLoadedSelector)) return;
  const loaded = yield* call(getUserQuestionnaires);
  const given = yield* select(userQuestionnairesSelector);
  yield* put(setUserQuestionnaires(withAnswersGiven(loaded, given)));
}
