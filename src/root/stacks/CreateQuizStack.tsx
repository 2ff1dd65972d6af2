import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/data/accounts/auth/authSelectors';
import { EAppFlow } from '@/core/activity/appActivityRecords';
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
import { ScreenStack, withoutHeader } from './ScreenStack';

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
  usePageViews({ firstScreen: Routes.CreateQuizStack.NameYourQuiz, audience: `${id} ${leadName}` });

  return (
    <>
      {isNew && <UnsavedQuiz />}
      <ScreenStack
        options={getScreenOptions()}
        screens={{
          NameYourQuiz,
          QuizTellYourStory,
          QuizSettings,
          VeskGoogleSlides: [GoogleSlides, withoutHeader],
        }}
      />
    </>
  );
});

/** Asks before the steps are left. */
function UnsavedQuiz() {
  useUnsavedWork(unsavedPlaylistPartsSelector);
  return null;
}
