import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedStep } from '@/core/unsaved_work/useUnsavedWork';
import { inQuizSelector } from '@/data/content/open_playlist/inQuiz';
import { editVeskQuestion } from '@/data/content/open_vesk/createVeskActions';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { setIsQuiz } from '@/data/content/question/veskQuestionSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import type { RootState } from '@/root/store/rootReducer';
import { EditQuestion, type QuestionScreenProps } from './EditQuestion';
import { useSave } from '@/data/content/saving/useSave';

const { EditQuiz, QuizEditQuestion: from } = Routes.EditQuizStack;

/** A question of a quiz: saved as a vesk of its own. */
export function QuizEditQuestion({ route, navigation }: QuestionScreenProps) {
  const { dispatch, getState } = useStore<RootState>();
  useEffect(() => void dispatch(setIsQuiz()), [dispatch]);
  // A new one waits in the step before.
  useUnsavedStep('question', Boolean(route.params?.isEditMode), () =>
    dispatch(cleanEditAndCreateVeskState()),
  );

  const { isSaving, save } = useSave();
  const saveQuestion = () => {
    // Chooser and editor leave the way back.
    const openQuiz = () => navigation.dispatch(StackActions.popTo(EditQuiz));

    const veskId = selectedVeskIdSelector(getState());
    const inQuiz = inQuizSelector(EPlaylistSection.BODY)(getState());
    save(editVeskQuestion({ veskId, inQuiz }), openQuiz);
  };

  return (
    <EditQuestion
      route={route}
      navigation={navigation}
      withDelete={false}
      isSaving={isSaving}
      onContinue={saveQuestion}
      from={from}
    />
  );
}
