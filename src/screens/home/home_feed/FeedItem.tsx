import { memo, useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { openVeskStats } from '@/flows/openers/openVeskStats';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import { EObjectType } from '@/data/content/records/feedRecords';
import { prepareVeskEditScreen } from '@/data/content/vesks/veskActions';
import { PlaylistItem } from '@/shared/cards/playlist_card/PlaylistItem';
import { QuizItem } from '@/shared/cards/QuizItem';
import { VeskItem, type VeskPress } from '@/shared/cards/vesk_card/VeskItem';

interface Props {
  item: FeedEntry;
  index: number;
  onAddCover: (item: FeedEntry) => void;
}

/** The card of an entry, by its kind. */
export const FeedItem = memo(function FeedItem({ item, index, onAddCover }: Props) {
  const openVesk = useOpenVesk();
  const addCover = useCallback(() => onAddCover(item), [onAddCover, item]);
  const common = { index, onAddCover: addCover };
  switch (item.content_type) {
    case EObjectType.playlist:
      return <PlaylistItem playlistId={item.id} {...common} />;
    case EObjectType.quiz:
      return <QuizItem quizId={item.id} {...common} />;
    default:
      return (
        <VeskItem
          veskId={item.id}
          withStatistics
          withStatusOverlays
          onPress={openVesk}
          {...common}
        />
      );
  }
});

const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;

/** A finished vesk shows how it does, any other one what its creator still has to do. */
function useOpenVesk() {
  const dispatch = useDispatch();
  return useCallback(
    ({ vesk, uploadingMediaStatus: status, isDraft, canEdit }: VeskPress) => {
      const isUnderWay = status === PROCESSING || status === PARTIAL_SUCCESS;
      const isFinished = !vesk.no_sections && !isDraft && !isUnderWay;
      if (isFinished || !canEdit) {
        openVeskStats({ veskId: vesk.id });
        return;
      }
      dispatch(trackEvent({ event: 'edit', props: { vesk_id: vesk.id, is_draft: isDraft } }));
      dispatch(prepareVeskEditScreen(vesk.id));
      const { StackName, EditMain } = Routes.EditVeskStack;
      navigate(StackName, { screen: EditMain, params: { veskId: vesk.id, isAsked: true } });
    },
    [dispatch],
  );
}
