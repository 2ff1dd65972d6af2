import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  loadUserQuestionnaires,
  loadOnboardingQuestionnaire,
  questionnaireSelector,
  userQuestionnaireByQuestionnaireIdSelector,
} from '@/data/accounts/questionnaire/questionnaireSlice';
import {
  ONBOARDING_QUESTIONNAIRE_ID,
  type QuestionnaireRecord,
  type UserQuestionnaireRecord,
} from '@/data/accounts/questionnaire/questionnaireRecords';

const selectQuestionnaire = questionnaireSelector(ONBOARDING_QUESTIONNAIRE_ID);
const selectAnswers = userQuestionnaireByQuestionnaireIdSelector(ONBOARDING_QUESTIONNAIRE_ID);

/** What the user chose in a question, as far as the question still offers it. */
function getAnswered(
  questionId: string,
  questionnaire?: QuestionnaireRecord,
  user?: UserQuestionnaireRecord,
): string[] {
  const question = questionnaire?.questions?.find(({ id }) => id === questionId);
  const options = new Set<unknown>(question?.options?.map(({ id }) => id));
  const answered = [user?.answers[questionId]?.value].flat();
  return answered.filter((value): value is string => options.has(value));
}

/** The tags that the user asked for when the account was new. */
export function useAnsweredTags() {
  const dispatch = useDispatch();
  const questionnaire = useSelector(selectQuestionnaire);
  const answers = useSelector(selectAnswers);
  useEffect(() => {
    // Both do nothing when an earlier load has succeeded.
    dispatch(loadOnboardingQuestionnaire());
    dispatch(loadUserQuestionnaires());
  }, [dispatch]);
  return useMemo(
    () => ({
      useCases: getAnswered('use_cases', questionnaire, answers),
      industries: getAnswered('industry', questionnaire, answers),
    }),
    [questionnaire, answers],
  );
}
