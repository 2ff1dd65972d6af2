import { useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/data/accounts/auth/authSelectors';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import { GoogleSlides } from '@/screens/intro/google_slides/GoogleSlides';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { QuizTellYourStory } from '@/screens/intro/intro_route/QuizTellYourStory';
import { NameYourQuiz } from '@/screens/quizzes/name_quiz/NameYourQuiz';
import { QuizSettings } from '@/screens/quizzes/settings/QuizSettings';
import { creatorsOnly } from './creatorsOnly';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.CreateQuizStack;

/** The first steps of a new quiz. The quiz screen opens each of them again to change what it holds. */
export const CreateQuizStack = creatorsOnly(function Steps() {
  const { id } = useSelector(activeOrganizationSelector);
  const leadName = useSelector(leadNameSelector);
  const navigation = useNavigation();
  // Over the quiz screen a step leads back to it, and nothing is lost.
  const [isNew] = useState(
    () =>
      !navigation.getState()?.routes.some(({ name }) => name === Routes.EditQuizStack.StackName),
  );
  useFlowInFront(EAppFlow.QUIZ_CREATION);
  usePageViews({ firstScreen: screens.NameYourQuiz, audience: `${id} ${leadName}` });

  return (
    <>
      {isNew && <UnsavedQuiz />}
      <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
        <Stack.Screen component={NameYourQuiz} name={screens.NameYourQuiz} />
        <Stack.Screen component={QuizTellYourStory} name={screens.QuizTellYourStory} />
        <Stack.Screen component={QuizSettings} name={screens.QuizSettings} />
        <Stack.Screen
          component={GoogleSlides}
          name={screens.VeskGoogleSlides}
          options={{ headerShown: false }}
        />
      </Stack.Navigator>
    </>
  );
});

/** Asks before the steps are left. */
function UnsavedQuiz() {
  useUnsavedWork(unsavedPlaylistPartsSelector);
  return null;
}
