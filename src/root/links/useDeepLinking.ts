import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { applyExternalAction, log, logError } from '@/core/activity/appActivitySlice';
import { withoutSecretsInText } from '@/core/errors/describeError';
import { links } from '@/platform/links/links';

/** The query of a link is an external action. */
const actionOfLink = (link: string) =>
  Object.fromEntries(new URLSearchParams(link.split('?')[1] ?? ''));

/** Services that count opened links carry the true one in this parameter. */
const CANONICAL = '$canonical_url';

/** Hands on the link that launched the app and every later one. */
export function useDeepLinking() {
  const dispatch = useDispatch();
  useEffect(() => {
    const handle = (link: string | null) => {
      if (!link) return;
      const { [CANONICAL]: canonical, ...params } = actionOfLink(link);
      if (canonical) {
        const { recovery_token: _token, code: _code, ...told } = params;
        const data = { link: withoutSecretsInText(canonical), params: told };
        dispatch(log({ event: 'useDeepLinking.onOpenComplete: success', data }));
      }
      dispatch(applyExternalAction(canonical ? actionOfLink(canonical) : params));
    };
    links
      .getInitial()
      .then(handle)
      .catch(error =>
        dispatch(logError({ event: 'useDeepLinking.onOpenComplete: error', data: { error } })),
      );
    return links.onOpened(handle);
  }, [dispatch]);
}
