import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { setVeskAvaitingEnhancements, trackEvent } from '@/core/activity/appActivitySlice';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

interface Seen {
  enhancements_available: boolean;
  subtitle_available: boolean;
  subtitles_enabled: boolean;
  enhancements_enabled: boolean;
}

/** Whoever looks at the enhancements no longer waits for them. */
export function useReviewedIntro(seen: Seen) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = useSelector(selectedVeskIdSelector);
  useEffect(() => {
    if (!isFocused || !veskId) return;
    dispatch(setVeskAvaitingEnhancements({ veskId, isAvaitingEnhancements: false }));
    dispatch(removeFromDrafts(veskId));
  }, [dispatch, isFocused, veskId]);

  const tell = useEffectEvent(() => {
    dispatch(trackEvent({ event: 'enhancements_screen', props: { ...seen } }));
  });
  const signature = Object.values(seen).join();
  useEffect(() => {
    if (isFocused) tell();
  }, [isFocused, signature]);
}
