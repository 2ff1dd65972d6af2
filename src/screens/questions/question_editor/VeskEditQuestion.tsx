import { StackActions } from '@react-navigation/native';
import { useStore } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import { editVeskQuestion } from '@/data/content/open_vesk/createVeskActions';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import type { RootState } from '@/root/store/rootReducer';
import { EditQuestion, type QuestionScreenProps } from './EditQuestion';
import { useSave } from '@/data/content/saving/useSave';

const { VeskEditQuestion: from, SummaryNotes, CreateSummaryNotes } = Routes.CreateVeskStack;

/** The question of a vesk, new or edited: saved as a section of it. */
export function VeskEditQuestion({ route, navigation }: QuestionScreenProps) {
  const { isEditMode, isPrefilled } = route.params ?? {};
  const { getState } = useStore<RootState>();

  const leadOn = () => {
    if (isEditMode) {
      // To the hub, over the type chooser if that has been there. A link opens this screen alone, above
      // the hub.
      const { index } = navigation.getState();
      if (index > 0) navigation.dispatch(StackActions.pop(index));
      else navigation.goBack();
      return;
    }
    const hasSummary = isVeskSummaryCreatedSelector(getState()) || isPrefilled;
    navigation.navigate(hasSummary ? CreateSummaryNotes : SummaryNotes, { isPrefilled });
  };

  const { isSaving, save } = useSave();
  const saveQuestion = () => {
    const veskId = selectedVeskIdSelector(getState());
    save(editVeskQuestion({ veskId, isPrefilled }), leadOn);
  };

  return (
    <EditQuestion
      route={route}
      navigation={navigation}
      withDelete
      isSaving={isSaving}
      onContinue={saveQuestion}
      from={from}
    />
  );
}
