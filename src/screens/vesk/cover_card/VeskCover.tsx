import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  coverKeywordSuggestionSelector,
  linkedCoverUrlSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { EInProgressStatus, EInProgressTask } from '@/data/content/vesks/itemTasks';
import { selectedVeskSelector, veskInProgressSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { MediaModal } from '@/shared/media/MediaModal';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { changeVeskCover } from '../vesk_changes/veskChanges';
import { isOriginalProcessingSelector } from './introStages';
import { VeskCoverImage } from './VeskCoverImage';

interface Props {
  screen: Parameters<typeof changeVeskCover>[0]['screen'];
  /** The screen's name in the events of a pick. */
  from?: string;
  /** The picker begins with what the AI would look for. */
  withSuggestion?: boolean;
}

/** The cover of the open vesk, and the picker for another one. */
export function VeskCover({ screen, from, withSuggestion = false }: Props) {
  const dispatch = useDispatch();
  const vesk = useSelector(selectedVeskSelector);
  const uri = useSelector(linkedCoverUrlSelector) || null;
  const keyword = useSelector(coverKeywordSuggestionSelector);
  const isProcessing = useSelector(isOriginalProcessingSelector);
  const isSaving = useSelector(
    (state: { vesk: VeskState }) =>
      veskInProgressSelector(vesk?.id ?? 0, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
  const [isPickerShown, setIsPickerShown] = useState(false);
  const closePicker = () => setIsPickerShown(false);

  const media = useMedia({
    from,
    onMediaSelectionCB(source, type, finalUri) {
      const picked = typeof source === 'string' ? (finalUri ?? source) : source;
      dispatch(changeVeskCover({ picture: { uri: picked, type }, screen }));
      closePicker();
    },
  });

  return (
    <>
      {media.dropZoneUploadingForWeb}
      <VeskCoverImage
        source={{ uri }}
        originalVideoIsProcessing={isProcessing}
        onEditPress={() => setIsPickerShown(true)}
        vesk={vesk}
        isLoading={isSaving}
      />
      <MediaModal
        defaultSearchValue={withSuggestion ? keyword : undefined}
        from="cover_photo"
        isVisible={isPickerShown}
        onClose={closePicker}
        onSelectCamera={media.launchImageCamera}
        onSelectGallery={media.launchImageLibrary}
        onSelectStockImage={url => dispatch(changeVeskCover({ picture: { url }, screen }))}
      />
    </>
  );
}
