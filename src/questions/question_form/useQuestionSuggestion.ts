import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { questionSuggestionSelector } from '@/content/create_vesk/createVeskSelectors';
import type { QuestionSuggestion } from '@/content/records/veskRecords';
import { createAnswer } from '@/content/vesk_question/createAnswer';
import { veskQuestionSelector } from '@/content/vesk_question/veskQuestionSelectors';
import { setChoices, setQuestionContent } from '@/content/vesk_question/veskQuestionSlice';
import { isUnwritten } from './isUnwritten';
import { LEAST_ANSWERS, questionForms } from './questionForms';

const MOST_SUGGESTED_ANSWERS = 4;

/**
 * Fills the question in as the AI proposes it, unless the creator has written or saved one: nobody's
 * words are ever replaced. Answers whether what is shown began as a proposal.
 */
export function useQuestionSuggestion(): boolean {
  const dispatch = useDispatch();
  const suggestions = useSelector(questionSuggestionSelector);
  const question = useSelector(veskQuestionSelector);
  const suggestion = suggestions?.[questionForms[question.type].suggestion];
  const [adopted, setAdopted] = useState<QuestionSuggestion>();

  const adopt = useEffectEvent((proposed: QuestionSuggestion) => {
    if (question.isCreated || !isUnwritten(question, suggestions)) return;
    setAdopted(proposed);
    dispatch(setQuestionContent(proposed.question));
    const { answers = [] } = proposed;
    if (answers.length < LEAST_ANSWERS || answers.length > MOST_SUGGESTED_ANSWERS) return;
    dispatch(
      setChoices(answers.map(({ text, is_correct }) => ({ ...createAnswer(), text, is_correct }))),
    );
  });
  // Before the form is seen.
  useLayoutEffect(() => {
    if (suggestion) adopt(suggestion);
  }, [suggestion]);

  return (
    suggestion !== undefined &&
    !question.isCreated &&
    (suggestion === adopted || suggestion.question === question.text)
  );
}
