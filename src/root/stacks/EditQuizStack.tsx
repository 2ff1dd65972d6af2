import { createStackNavigator } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import type { RootState } from '@/root/store/rootReducer';
import { AddQuestion, QuizEditQuestion } from './questionScreens';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { QuizCreated } from '@/screens/quizzes/created/QuizCreated';
import { EditQuiz } from '@/screens/quizzes/edit_quiz/EditQuiz';
import { withQuizVesk } from '@/screens/intro/intro_route/withQuizVesk';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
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
  const options = { headerTitle: t('editQuiz.title') };

  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
      <Stack.Screen component={EditQuiz} name={screens.EditQuiz} options={options} />
      <Stack.Screen
        component={AddQuestion}
        initialParams={{ isQuiz: true }}
        name={screens.AddQuestion}
        options={options}
      />
      <Stack.Screen component={EditQuestion} name={screens.QuizEditQuestion} options={options} />
      <Stack.Screen
        component={QuizCreated}
        name={screens.QuizCreated}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
}
