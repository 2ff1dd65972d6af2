import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';

export function useTrackedEvent() {
  const dispatch = useDispatch();
  return useCallback((event: string) => void dispatch(trackEvent({ event })), [dispatch]);
}
