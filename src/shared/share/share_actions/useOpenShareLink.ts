import { useTranslation } from 'react-i18next';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { isWeb } from '@/platform/os';
import { shareMessage } from '@/platform/share/shareMessage';
import { toast } from '@/ui/toasts/toast';
import {
  getOpenSharePlaylistLinkParams,
  getOpenShareVeskLinkParams,
  type PlaylistShareParams,
  type ShareLinkParams,
} from './shareLinks';

/** The title of Android's chooser. */
const CHOOSER_TITLE = 'My vesk shares';

/** The web app copies the link, phones offer it to other apps. */
function useOpenShareLink() {
  const { t } = useTranslation();
  return async ({ link, copyText, copyTitle }: ShareLinkParams, copied: string) => {
    if (isWeb) {
      toast((await setToClipboard(link)) ? copied : t('share.copyFailed'));
      return;
    }
    try {
      const outcome = await shareMessage(copyText, CHOOSER_TITLE, copyTitle);
      if (outcome !== 'offered') toast(outcome === 'copied' ? copied : t('share.copyFailed'));
    } catch (error) {
      coreHost().dispatch(logError({ event: 'openShareLinkForNative: error', error }));
    }
  };
}

export function useOpenShareVeskLink() {
  const { t } = useTranslation();
  const open = useOpenShareLink();
  return (vesk: { veskShareId: number | null; veskSubject: string }) =>
    open(getOpenShareVeskLinkParams({ ...vesk, t }), t('openShareLink.veskToast'));
}

export function useOpenSharePlaylistLink() {
  const { t } = useTranslation();
  const open = useOpenShareLink();
  return (params: PlaylistShareParams) =>
    open(
      getOpenSharePlaylistLinkParams({ ...params, t }),
      t(params.playlist.is_quiz ? 'openShareLink.quizToast' : 'openShareLink.playlistToast'),
    );
}
