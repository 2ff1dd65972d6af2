import { lazyScreen } from '@/ui/lazy/lazyScreen';

// The question and summary steps, each under the name of its route. `CreateSummaryNotes` is the
// screen of "EditSummaryNotes", too.

export const AddQuestion = lazyScreen(async () => {
  return (await import('@/screens/questions/type_chooser/AddQuestion')).AddQuestion;
});
export const VeskEditQuestion = lazyScreen(async () => {
  return (await import('@/screens/questions/question_editor/VeskEditQuestion')).VeskEditQuestion;
});
export const QuizEditQuestion = lazyScreen(async () => {
  return (await import('@/screens/questions/question_editor/QuizEditQuestion')).QuizEditQuestion;
});
export const SummaryNotes = lazyScreen(async () => {
  return (await import('@/screens/questions/summary_step/SummaryNotes')).SummaryNotes;
});
export const CreateSummaryNotes = lazyScreen(async () => {
  return (await import('@/screens/questions/summary_editor/CreateSummaryNotes')).CreateSummaryNotes;
});
