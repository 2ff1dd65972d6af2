import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { applyExternalAction, logError } from '@/core/activity/appActivitySlice';
import { links } from '@/platform/links/links';

/** The query of a link is an external action. */
export const actionOfLink = (link: string) =>
  Object.fromEntries(new URLSearchParams(link.split('?')[1] ?? ''));

/** Hands on the link that launched the app and every later one. */
export function useDeepLinking() {
  const dispatch = useDispatch();
  useEffect(() => {
    const handle = (link: string | null) => {
      if (link) dispatch(applyExternalAction(actionOfLink(link)));
    };
    links
      .getInitial()
      .then(handle)
      .catch(error => dispatch(logError({ event: 'useDeepLinking: error', error })));
    return links.onOpened(handle);
  }, [dispatch]);
}
