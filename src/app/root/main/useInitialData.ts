import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { userIdSelector } from '@/accounts/auth/authSelectors';
import { externalActionSelector } from '@/app/core/activity/appActivitySelectors';
import { runInit } from '@/app/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/app/core/home_state/homeScreenSlice';
import { supportChat } from '@/app/core/tracking/supportChat';
import { isHasUserContentSelector, isLoadingSelector } from '@/content/feed/feedSelectors';
import { loadNextPage } from '@/content/feed/feedSlice';
import { fetchHasVesks } from '@/content/vesks/veskActions';

/** Loads what the home shows first; `isLoading` turns false once and stays so. */
export function useInitialData() {
  const dispatch = useDispatch();
  const userId = useSelector(userIdSelector);
  const isFeedLoading = useSelector(isLoadingSelector);
  const hasUserContent = useSelector(isHasUserContentSelector);
  const hasExternalAction = useSelector(externalActionSelector) !== null;
  const [isAsked, setAsked] = useState(false);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    if (userId === undefined) return;
    void supportChat.registerIdentifiedUser({ userId: String(userId) });
    dispatch(runInit());
  }, [dispatch, userId]);

  useEffect(() => {
    dispatch(loadNextPage({}));
    dispatch(fetchHasVesks());
    setAsked(true);
  }, [dispatch]);

  useEffect(() => {
    // What a link or a message asks for doesn't wait for the feed.
    if (hasExternalAction || (isAsked && !isFeedLoading)) setLoading(false);
  }, [hasExternalAction, isAsked, isFeedLoading]);

  useEffect(() => {
    if (!hasUserContent) dispatch(setHomeActiveTab(Tabs.EXPLORE));
  }, [dispatch, hasUserContent]);

  return { isLoading };
}
