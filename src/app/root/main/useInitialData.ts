import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { userIdSelector } from '@/accounts/auth/authSelectors';
import { externalActionSelector } from '@/app/core/activity/appActivitySelectors';
import { runInit } from '@/app/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/app/core/home_state/homeScreenSlice';
import { supportChat } from '@/app/core/tracking/supportChat';
import { isHasUserContentSelector, isLoadingSelector } from '@/content/feed/feedSelectors';
import { loadNextPage } from '@/content/feed/feedSlice';
import { fetchHasVesks } from '@/content/vesks/veskActions';
import type { RootState } from '../store/rootReducer';

/** What a link or a message asks for doesn't wait for the first loads. */
const canShow = (state: RootState) =>
  externalActionSelector(state) !== null || !isLoadingSelector(state);

/** Loads what the home shows first; `isLoading` turns false once and stays so. */
export function useInitialData() {
  const store = useStore<RootState>();
  const userId = useSelector(userIdSelector);
  const hasUserContent = useSelector(isHasUserContentSelector);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    if (userId === undefined) return;
    void supportChat.registerIdentifiedUser({ userId: String(userId) });
    store.dispatch(runInit());
  }, [store, userId]);

  useEffect(() => {
    store.dispatch(loadNextPage({}));
    store.dispatch(fetchHasVesks());
    const look = () => {
      if (canShow(store.getState())) setLoading(false);
    };
    const stop = store.subscribe(look);
    // A load that has failed by now changes nothing any more.
    queueMicrotask(look);
    return stop;
  }, [store]);

  useEffect(() => {
    if (!hasUserContent) store.dispatch(setHomeActiveTab(Tabs.EXPLORE));
  }, [store, hasUserContent]);

  return { isLoading };
}
