import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import { trackDraftEvents } from '@/data/content/drafts/draftsSlice';
import type { FeedEntry } from '@/data/content/feed/feedSlice';
import { EObjectType } from '@/data/content/records/feedRecords';

/** Tells the drafts which vesks the feed shows: the workflow knows whose turn it is to be counted. */
export function useDraftReport(entries: FeedEntry[]) {
  const dispatch = useDispatch();
  const userId = useSelector(userIdSelector);
  const organizationId = useSelector(activeOrganizationSelector).id;
  useEffect(() => {
    if (!userId) return;
    // Playlists have ids of their own, which may be those of other vesks.
    const vesks = entries.filter(({ content_type }) => content_type === EObjectType.vesk);
    dispatch(trackDraftEvents({ veskIds: vesks.map(({ id }) => id) }));
  }, [dispatch, userId, organizationId, entries]);
}
