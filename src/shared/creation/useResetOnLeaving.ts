import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { resetCreatePlaylistState } from '@/data/content/open_playlist/createPlaylistSlice';
import type { RootState } from '@/root/store/rootReducer';

const openNumberSelector = (state: RootState) => state.createPlaylist.playlistNumber;

/**
 * Changes to a playlist that were not saved are dropped with the screen that shows it. What was begun
 * since then is not: the screen may go late, when its way out has ended.
 */
export function useResetOnLeaving() {
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const openNumber = useSelector(openNumberSelector);
  const shownNumber = useRef(openNumber);
  useEffect(() => {
    if (isFocused) shownNumber.current = openNumber;
  }, [isFocused, openNumber]);

  useEffect(
    () => () => {
      const isOpen = openNumberSelector(store.getState()) === shownNumber.current;
      if (isOpen) store.dispatch(resetCreatePlaylistState());
    },
    [store],
  );
}
