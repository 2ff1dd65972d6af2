import { useTranslation } from 'react-i18next';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import type { RootState } from '@/root/store/rootReducer';
import { QuizEditQuestion } from '@/screens/questions/question_editor/QuizEditQuestion';
import { AddQuestion } from '@/screens/questions/type_chooser/AddQuestion';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { QuizCreated } from '@/screens/quizzes/created/QuizCreated';
import { EditQuiz } from '@/screens/quizzes/edit_quiz/EditQuiz';
import { withQuizVesk } from '@/screens/intro/intro_route/withQuizVesk';
import { ScreenStack, withoutHeader } from './ScreenStack';

const screens = Routes.EditQuizStack;
const EditQuestion = withQuizVesk(QuizEditQuestion);

const unsavedQuizPartsSelector = (state: RootState) => [
  ...unsavedPlaylistPartsSelector(state),
  ...unsavedVeskPartsSelector(state),
];

/**
 * Where the questions of a quiz are made and changed. Who opens a saved quiz hands it over with
 * `setPlaylistToEdit`.
 */
export function EditQuizStack() {
  const { t } = useTranslation();
  useFlowInFront(EAppFlow.QUIZ_EDITION);
  usePageViews({ firstScreen: screens.EditQuiz });
  useUnsavedWork(unsavedQuizPartsSelector, screens.QuizCreated);

  return (
    <ScreenStack
      initialParams={{ isQuiz: true }}
      options={{ ...getScreenOptions(), headerTitle: t('editQuiz.title') }}
      screens={{
        EditQuiz,
        AddQuestion,
        QuizEditQuestion: EditQuestion,
        QuizCreated: [QuizCreated, withoutHeader],
      }}
    />
  );
}
