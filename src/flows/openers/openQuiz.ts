import { StackActions } from '@react-navigation/native';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';

/** From a step of the create stack to the quiz: back to it, or on to a new one in place of the steps. */
export function openQuiz(navigation: VeskScreenNavigation) {
  // A save may end when its step has been left.
  if (!navigation.isFocused()) return;
  const { StackName, EditQuiz } = Routes.EditQuizStack;
  const main = navigation.getParent();
  const target = { screen: EditQuiz };
  // What the steps hold is saved, or goes on there.
  giveUpWork(() => {
    if (main?.getState().routes.some(({ name }) => name === StackName)) navigate(StackName, target);
    else main?.dispatch(StackActions.replace(StackName, target));
  });
}
