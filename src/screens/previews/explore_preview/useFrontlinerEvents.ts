import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { PREVIEW_SITE_URL } from '@/core/environment/environment';
import { isWeb } from '@/platform/os';
import { readFrontlinerEvent } from './readFrontlinerEvent';

/** In the web app the page tells its frame what the user does there. */
export function useFrontlinerEvents() {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isWeb) return;
    const origins = [new URL(PREVIEW_SITE_URL).origin, window.location.origin];
    const track = (message: MessageEvent<unknown>) => {
      const fields = readFrontlinerEvent(message, origins);
      if (!fields) return;
      const props = { ...fields, from: 'inspiration_vesk_preview' };
      dispatch(trackEvent({ event: 'frontliner_event', props }));
    };
    window.addEventListener('message', track);
    return () => window.removeEventListener('message', track);
  }, [dispatch]);
}
