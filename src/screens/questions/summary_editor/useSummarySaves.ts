import { useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  deleteVeskSummary,
  editVeskSummary,
  resetSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { filterIfCardIsEmpty } from '@/data/content/summary/generateSummaryCard';
import { veskSummaryCardsSelector } from '@/data/content/summary/veskSummarySelectors';
import { clearState, setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import type { QuestionScreenProps } from '../question_editor/EditQuestion';
import { useSave } from '@/data/content/saving/useSave';
import { openStepAfterSummary } from '../summary_step/openStepAfterSummary';
import type { RootState } from '@/root/store/rootReducer';

interface Options extends Pick<QuestionScreenProps, 'navigation'> {
  isEditMode: boolean;
  isPrefilled?: boolean;
}

/** Saves the cards and leads on, or deletes the summary and leads back. */
export function useSummarySaves({ navigation, isEditMode, isPrefilled }: Options) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const { isSaving, save } = useSave();

  const saveCards = () => {
    dispatch(trackEvent({ event: 'continue_btn', props: { page_title: 'CreateSummaryNotes' } }));
    const written = veskSummaryCardsSelector(getState()).filter(filterIfCardIsEmpty);
    dispatch(setSummaryCards(written.map((card, order) => ({ ...card, order }))));
    const leadOn = () => {
      if (isEditMode) navigation.goBack();
      else openStepAfterSummary({ store, navigation, isPrefilled, from: 'CreateSummaryNotes' });
    };
    const veskId = selectedVeskIdSelector(getState());
    save(editVeskSummary({ veskId }), leadOn);
  };

  const remove = () => {
    dispatch(resetSummarySuggestionCards());
    const leave = () => {
      dispatch(clearState());
      navigation.goBack();
    };
    const veskId = selectedVeskIdSelector(getState());
    if (veskId === null) {
      leave();
      return;
    }
    save(deleteVeskSummary({ veskId }), leave);
  };

  return { isBusy: isSaving, save: saveCards, remove };
}
