import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useToken } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import type { ScreenParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import { clonePlaylist, deletePlaylist } from '@/data/content/playlists/playlistActions';
import { storedPlaylistSelector } from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { openPlaylistHub } from '@/flows/openers/openPlaylistHub';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import {
  getPlaylistDashboardAddress,
  getPreviewAddress,
  withoutToken,
} from './preview_stack/pageAddresses';
import { useCloning } from '@/shared/share/useCloning';
import { EShareItemType, ESharePanelCallbackType } from '@/data/sharing/sharePanelRecords';
import { showSharePanel } from '@/data/sharing/sharePanelSlice';

type Params = ScreenParams['PreviewPlaylist'];

export function usePlaylistPreview(playlist: PlaylistRecord, params: Params) {
  const { id, is_quiz } = playlist;
  const dispatch = useDispatch();
  const [isDashboard, setIsDashboard] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const mayManage = useUserCanEdit(playlist);
  const { is_creator } = useSelector(activeOrganizationSelector);
  const url = usePageAddress(playlist, params, isDashboard);
  const cloning = useCloning(org => dispatch(clonePlaylist({ playlist, org })));
  const idProps = is_quiz ? { quiz_id: id } : { playlist_id: id };

  const share = () => {
    const props = { playlist_id: id, from: 'playlist_preview' };
    dispatch(trackEvent({ event: 'share_btn', props }));
    dispatch(
      showSharePanel({
        callbackType: ESharePanelCallbackType.PLAYLIST_IN_LIST,
        itemType: EShareItemType.PLAYLIST,
        data: playlist,
        from: is_quiz ? 'quiz_preview' : 'playlist_preview',
      }),
    );
  };
  const shareIfAsked = useEffectEvent(() => {
    if (params.shareOnMount) share();
  });
  // Also when a link asks for it while the preview is open.
  useEffect(() => shareIfAsked(), [params]);

  return {
    url,
    isDashboard,
    toggleMode: () => setIsDashboard(!isDashboard),
    mayManage,
    canClone: Boolean(is_creator),
    canShare: playlist.vesk_shares.some(({ no_sections }) => no_sections === false),
    cloning,
    share,
    edit() {
      dispatch(trackEvent({ event: 'edit', props: idProps }));
      dispatch(setPlaylistToEdit({ playlist }));
      const { EditQuizStack } = Routes;
      // The stack of a quiz may be open already, at the end of its creation.
      if (is_quiz) navigate(EditQuizStack.StackName, { screen: EditQuizStack.EditQuiz });
      else openPlaylistHub();
    },
    deletion: {
      isVisible: isDeleting,
      ask: () => setIsDeleting(true),
      close: () => setIsDeleting(false),
      confirm() {
        dispatch(trackEvent({ event: 'delete', props: idProps }));
        setIsDeleting(false);
        leaveForHome();
        dispatch(deletePlaylist(id, playlist.subject));
      },
    },
  };
}

/** The page on show, and its event. New vesks, a new opening or a new mode load it afresh. */
function usePageAddress(playlist: PlaylistRecord, params: Params, isDashboard: boolean) {
  const dispatch = useDispatch();
  const { token } = useToken();
  const { id, is_quiz } = playlist;
  // Of what the page shows: as the server has it, which answers the page. A record that was loaded
  // again holds the same in another list.
  const { subject, vesk_shares } = useSelector(storedPlaylistSelector(id)) ?? playlist;
  const parts = JSON.stringify([subject, vesk_shares]);
  const url = useMemo(() => {
    void [parts, params];
    return isDashboard
      ? getPlaylistDashboardAddress(is_quiz ? 'quizzes' : 'playlists', id, token)
      : getPreviewAddress(is_quiz ? 'quiz' : 'playlists', id, token);
  }, [id, is_quiz, parts, params, isDashboard, token]);

  const trackPage = useEffectEvent((address: string) => {
    const kind = is_quiz ? 'quiz' : 'playlist';
    const props = isDashboard
      ? { playlist_id: id, target_url: withoutToken(address) }
      : { playlist_id: id, from: params.isEdit ? `edit_${kind}` : `${kind}_created` };
    const event = isDashboard ? 'redirect_to_dashboard' : `preview_${kind}`;
    dispatch(trackEvent({ event, props }));
  });
  useEffect(() => trackPage(url), [url]);
  return url;
}
