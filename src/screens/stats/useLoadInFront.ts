import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

/** Loads what the tab in front lacks. What failed is tried again by who comes back to it. */
export function useLoadInFront(
  { isLoading, error }: { isLoading: boolean; error: string | null },
  isLoaded: boolean,
  load: (isRetry: boolean) => void,
) {
  const isFocused = useIsFocused();
  const isDue = isFocused && !isLoading && !isLoaded && !error;
  const loadNow = useEffectEvent(load);
  const retryFailed = useEffectEvent(() => {
    if (error && !isLoading) load(true);
  });
  useEffect(() => {
    if (isDue) loadNow(false);
  }, [isDue]);
  useEffect(() => {
    if (isFocused) retryFailed();
  }, [isFocused]);
}
