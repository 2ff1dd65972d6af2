import { useDispatch, useSelector } from 'react-redux';
import {
  coverKeywordSuggestionSelector,
  linkedCoverUrlSelector,
  veskNameSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { updateVeskData } from '@/data/content/vesks/veskActions';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { useChosenCover } from '@/shared/cards/card/useChosenCover';
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { isOriginalProcessingSelector } from './introStages';
import { VeskCoverImage } from './VeskCoverImage';

interface Props {
  /** The screen's name in the events of a pick. */
  from?: string;
  /** The picker begins with what the AI would look for, if it knows; else with the vesk's words. */
  withSuggestion?: boolean;
}

/** The cover of the open vesk, and the picker for another one. */
export function VeskCover({ from, withSuggestion = false }: Props) {
  const dispatch = useDispatch();
  const vesk = useSelector(selectedVeskSelector);
  const uri = useSelector(linkedCoverUrlSelector) || null;
  const keyword = useSelector(coverKeywordSuggestionSelector);
  const name = useSelector(veskNameSelector);
  const { text: question } = useSelector(veskQuestionSelector);
  const isProcessing = useSelector(isOriginalProcessingSelector);
  const { isSaving } = useChosenCover('vesk', vesk?.id);
  const picker = usePicturePicker({
    from,
    stockPhotosFrom: 'cover_photo',
    defaultSearchValue: (withSuggestion && keyword) || name || question,
    isSearchSuggested: withSuggestion && Boolean(keyword),
    onPick(picture, linked_cover_url) {
      if (!vesk?.id) return;
      dispatch(updateVeskData(vesk.id, { picture, linked_cover_url }));
    },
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
