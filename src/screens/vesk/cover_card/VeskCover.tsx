import { useDispatch, useSelector } from 'react-redux';
import {
  coverKeywordSuggestionSelector,
  linkedCoverUrlSelector,
  veskNameSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { EInProgressStatus, EInProgressTask } from '@/data/content/item_tasks/itemTasks';
import { selectedVeskSelector, veskInProgressSelector } from '@/data/content/vesks/veskSelectors';
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { changeVeskCover } from '@/data/content/vesk_changes/veskChanges';
import type { RootState } from '@/root/store/rootReducer';
import { isOriginalProcessingSelector } from './introStages';
import { VeskCoverImage } from './VeskCoverImage';

interface Props {
  screen: Parameters<typeof changeVeskCover>[0]['screen'];
  /** The screen's name in the events of a pick. */
  from?: string;
  /** The picker begins with what the AI would look for, if it knows; else with the vesk's words. */
  withSuggestion?: boolean;
}

/** The cover of the open vesk, and the picker for another one. */
export function VeskCover({ screen, from, withSuggestion = false }: Props) {
  const dispatch = useDispatch();
  const vesk = useSelector(selectedVeskSelector);
  const uri = useSelector(linkedCoverUrlSelector) || null;
  const keyword = useSelector(coverKeywordSuggestionSelector);
  const name = useSelector(veskNameSelector);
  const { text: question } = useSelector(veskQuestionSelector);
  const isProcessing = useSelector(isOriginalProcessingSelector);
  const isSaving = useSelector(
    (state: RootState) =>
      veskInProgressSelector(vesk?.id ?? 0, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
  const picker = usePicturePicker({
    from,
    stockPhotosFrom: 'cover_photo',
    defaultSearchValue: (withSuggestion && keyword) || name || question,
    isSearchSuggested: withSuggestion && Boolean(keyword),
    onPick: picture => dispatch(changeVeskCover({ picture, screen })),
  });

  return (
    <>
      <VeskCoverImage
        source={{ uri }}
        originalVideoIsProcessing={isProcessing}
        onEditPress={picker.open}
        vesk={vesk}
        isLoading={isSaving}
      />
      {picker.dialogs}
    </>
  );
}
