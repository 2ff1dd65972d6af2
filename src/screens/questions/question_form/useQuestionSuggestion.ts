import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { createAnswer } from '@/data/content/question/createAnswer';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { setChoices, setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import { isUnwritten } from '@/data/content/question/isUnwritten';
import { LEAST_ANSWERS, questionForms } from './questionForms';

const MOST_SUGGESTED_ANSWERS = 4;

/**
 * Fills the question in as the AI proposes it, unless the creator has written or saved one: nobody's
 * words are ever replaced. Answers whether it did.
 */
export function useQuestionSuggestion(): boolean {
  const dispatch = useDispatch();
  const suggestions = useSelector(questionSuggestionSelector);
  const question = useSelector(veskQuestionSelector);
  const { suggestion: name } = questionForms[question.type];
  const suggestion = name && suggestions?.[name];

  // Decided once for each proposal: what is written later makes no difference.
  const isWelcome = !question.isCreated && isUnwritten(question, suggestions);
  const [decision, setDecision] = useState({ suggestion, isWelcome });
  if (decision.suggestion !== suggestion) setDecision({ suggestion, isWelcome });

  // Before the form is seen.
  useLayoutEffect(() => {
    if (!decision.suggestion || !decision.isWelcome) return;
    const { question: text, answers = [] } = decision.suggestion;
    dispatch(setQuestionContent(text));
    if (answers.length < LEAST_ANSWERS || answers.length > MOST_SUGGESTED_ANSWERS) return;
    dispatch(
      setChoices(
        answers.map(({ text: written, is_correct }) => ({
          ...createAnswer(),
          text: written,
          is_correct,
        })),
      ),
    );
  }, [dispatch, decision]);

  return decision.suggestion !== undefined && decision.isWelcome && !question.isCreated;
}
