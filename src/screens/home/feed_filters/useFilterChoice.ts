import type { UnknownAction } from '@reduxjs/toolkit';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { togglePanel } from '@/core/home_state/homeScreenSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';

interface FilterChange {
  event: string;
  from: string;
  to: string;
  /** What sets the new choice in the feed. */
  actions: UnknownAction[];
}

/** A choice closes its panel; a new one also starts the feed anew. */
export function useFilterChoice() {
  const dispatch = useDispatch();
  return (change: FilterChange | null) => {
    dispatch(togglePanel(null));
    if (!change) return;
    const { event, from, to, actions } = change;
    dispatch(trackEvent({ event, props: { from_value: from, to_value: to } }));
    actions.forEach(dispatch);
    dispatch(loadNextPage({ reset: true }));
  };
}
