import { useDispatch, useSelector } from 'react-redux';
import { isLoadingSelector, searchStrSelector } from '@/data/content/vesks_feed/vesksFeedSelectors';
import { loadNextPage, setSearchStr } from '@/data/content/vesks_feed/vesksFeedSlice';
import { SearchPanel } from '@/shared/media/SearchPanel';

/** The open search in the header. */
export function VeskSearch({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  const text = useSelector(searchStrSelector);
  const isSearching = useSelector(isLoadingSelector);

  const search = (next: string) => {
    dispatch(setSearchStr(next));
    dispatch(loadNextPage({ reset: true, debounce: true }));
  };
  const cancel = () => {
    dispatch(setSearchStr(''));
    dispatch(loadNextPage({ reset: true }));
    onClose();
  };

  return (
    <SearchPanel
      autoFocus
      isSearchOpen
      isSearching={isSearching}
      onChangeText={search}
      onClosePanel={cancel}
      value={text}
    />
  );
}
