import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import { createAnswer } from '@/data/content/question/createAnswer';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { setChoices, setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import { moved } from '@/ui/sorting/moved';
import type { AnswerActions } from '../answers/AnswerList';
import type { RootState } from '@/root/store/rootReducer';

/**
 * What a creator does to the question. Each change goes to the store at once, so that nothing typed
 * is lost whichever way the form is left; the server gets it with the save. `from` is the name of the
 * screen in tracked events.
 */
export function useQuestionForm(from: string): AnswerActions & {
  changeText: (text: string) => void;
} {
  const store = useStore<RootState>();
  return useMemo(() => {
    const { dispatch } = store;
    const question = () => veskQuestionSelector(store.getState());
    const setAnswers = (answers: AnswerChoice[]) => dispatch(setChoices(answers));
    const changeEach = (change: (answer: AnswerChoice) => AnswerChoice) =>
      setAnswers(question().answers.map(change));
    const track = (event: string) =>
      dispatch(trackEvent({ event, props: { question_type: question().type, from } }));

    return {
      setAnswers,
      answerAfter(id) {
        const { answers } = question();
        return answers[answers.findIndex(answer => answer.id === id) + 1];
      },
      changeText: text => dispatch(setQuestionContent(text)),
      changeAnswer: (id, text) =>
        changeEach(answer => (answer.id === id ? { ...answer, text } : answer)),
      selectCorrectAnswer: id =>
        changeEach(answer => ({ ...answer, is_correct: answer.id === id })),
      addAnswer() {
        track('add_answer');
        setAnswers([...question().answers, createAnswer()]);
      },
      deleteAnswer(id) {
        track('delete_answer_btn');
        setAnswers(question().answers.filter(answer => answer.id !== id));
      },
      moveAnswer: (id, steps) => setAnswers(moved(question().answers, id, steps)),
    };
  }, [store, from]);
}
