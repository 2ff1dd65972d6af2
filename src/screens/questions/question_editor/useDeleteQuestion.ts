import type { NavigationProp } from '@react-navigation/native';
import { StackActions } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import {
  deleteVeskQuestion,
  resetQuestionSuggestion,
} from '@/data/content/open_vesk/createVeskActions';
import { clearQuestions, setCreatedQuestion } from '@/data/content/question/veskQuestionSlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useSave } from '@/data/content/saving/useSave';

interface Options {
  navigation: Pick<NavigationProp<RouteParams>, 'dispatch' | 'goBack'>;
  isEditMode: boolean;
  onDeleted: () => void;
}

/** Deletes the saved question; the editor then leaves, unless it has been left already. */
export function useDeleteQuestion({ navigation, isEditMode, onDeleted }: Options) {
  const dispatch = useDispatch();
  const veskId = useSelector(selectedVeskIdSelector);
  const { isSaving: isDeleting, save } = useSave();

  const leave = () => {
    dispatch(clearQuestions());
    onDeleted();
    if (isEditMode) navigation.goBack();
    else navigation.dispatch(StackActions.replace(Routes.CreateVeskStack.AddQuestion));
  };

  const start = () => {
    if (isDeleting) return;
    if (veskId === null) {
      leave();
      return;
    }
    // Before the request: the creation has the type chooser only while no question is saved, and
    // that is where this ends. A failed delete takes it back.
    dispatch(setCreatedQuestion(false));
    dispatch(resetQuestionSuggestion());
    save(deleteVeskQuestion({ veskId }), leave);
  };

  return { isDeleting, start };
}
