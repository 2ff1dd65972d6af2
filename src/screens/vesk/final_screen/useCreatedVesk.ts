import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { triggerCreatedVeskTransactionalCommunication } from '@/data/content/vesks/veskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isUploadingSelector } from '../cover_card/introStages';

const { FinalScreen } = Routes.CreateVeskStack;

/** What goes with the end of a creation. Answers whether its video is still being uploaded. */
export function useCreatedVesk() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = useSelector(selectedVeskIdSelector);
  const organizationId = useSelector(activeOrganizationSelector).id;
  const isUploading = useSelector(isUploadingSelector);
  const [isLoading, setIsLoading] = useState(true);
  // A later upload doesn't take the screen away again.
  if (isLoading && !isUploading) setIsLoading(false);

  // Both page views are reported, however short the wait.
  const viewed = useEffectEvent((page_title: string) => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title } }));
  });
  useEffect(() => viewed(`${FinalScreen}_loading`), []);
  useEffect(() => {
    if (!isLoading) viewed(FinalScreen);
  }, [isLoading]);

  useEffect(() => {
    if (!isFocused || isLoading || !veskId) return;
    dispatch(triggerCreatedVeskTransactionalCommunication({ veskId }));
  }, [dispatch, isFocused, isLoading, veskId]);

  useEffect(() => {
    if (veskId) dispatch(removeFromDrafts(veskId));
    return () => void dispatch(loadNextPage({ withBaseFiltersAndSorting: true }));
  }, [dispatch, organizationId, veskId]);

  return isLoading;
}
