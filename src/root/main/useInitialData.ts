import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { configSelector, externalActionSelector } from '@/core/activity/appActivitySelectors';
import { runInit } from '@/core/activity/appActivitySlice';
import { landOnExplore } from '@/core/home_state/homeScreenSlice';
import { supportChat } from '@/core/tracking/supportChat';
import { isHasUserContentSelector, isLoadingSelector } from '@/data/content/feed/feedSelectors';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { openAwaitedSharedPage } from '@/flows/external_actions/sharedPage';
import { fetchExploreVesksRequest } from '@/data/content/explore/exploreVesksSlice';
import type { RootState } from '@/root/store/rootReducer';

/** What a link or a message asks for doesn't wait for the first loads. */
const canShow = (state: RootState) =>
  externalActionSelector(state) !== null || !isLoadingSelector(state);

const explorePlaylistSelector = (state: RootState) =>
  configSelector(state)?.exploreVesks?.playlistId;

/** After this the home shows itself with grey cards, ms. */
const PATIENCE = 1000;

/** Loads what the home shows first; `isLoading` turns false once and stays so. */
export function useInitialData() {
  const store = useStore<RootState>();
  const userId = useSelector(userIdSelector);
  const explorePlaylist = useSelector(explorePlaylistSelector);
  const hasUserContent = useSelector(isHasUserContentSelector);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    if (userId === undefined) return;
    void supportChat.registerIdentifiedUser({ userId: String(userId) });
    store.dispatch(runInit());
  }, [store, userId]);

  useEffect(() => {
    if (explorePlaylist) store.dispatch(fetchExploreVesksRequest());
  }, [store, explorePlaylist]);

  useEffect(() => {
    void openAwaitedSharedPage();
    store.dispatch(loadNextPage({}));
    const show = () => {
      stop();
      setLoading(false);
    };
    const look = () => {
      if (canShow(store.getState())) show();
    };
    const unsubscribe = store.subscribe(look);
    const timer = setTimeout(show, PATIENCE);
    const stop = () => {
      unsubscribe();
      clearTimeout(timer);
    };
    // A load that has failed by now changes nothing any more.
    queueMicrotask(look);
    return stop;
  }, [store]);

  useEffect(() => {
    if (!hasUserContent) store.dispatch(landOnExplore());
  }, [store, hasUserContent]);

  return { isLoading };
}
