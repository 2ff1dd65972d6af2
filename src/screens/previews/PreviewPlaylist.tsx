import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useToken } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import type { ScreenParams, ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import {
  clonePlaylist,
  deletePlaylist,
  fetchFullPlaylists,
} from '@/data/content/playlists/playlistActions';
import {
  playlistFailureSelector,
  playlistItemSelector,
  storedPlaylistSelector,
} from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { openPlaylistHub } from '@/flows/openers/openPlaylistHub';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { CreatorsName } from './control_panel/CreatorsName';
import { ItemPreview } from './preview_stack/ItemPreview';
import {
  getPlaylistDashboardAddress,
  getPreviewAddress,
  withoutToken,
} from './preview_stack/pageAddresses';
import { PreviewLoader } from './preview_stack/PreviewLoader';
import { useItsOrganization } from './useItsOrganization';

type Params = ScreenParams['PreviewPlaylist'];

/** A playlist or quiz as learners see it, and what its creator can do with it. */
export function PreviewPlaylist({ route: { params } }: { route: ScreenRoute<'PreviewPlaylist'> }) {
  const { playlistId } = params;
  const dispatch = useDispatch();
  const playlist = useSelector(playlistItemSelector(playlistId));
  const failure = useSelector(playlistFailureSelector(playlistId));
  const load = () => void dispatch(fetchFullPlaylists([playlistId]));
  // Also one that is known: people may have watched it since its card was loaded.
  useEffect(() => {
    dispatch(fetchFullPlaylists([playlistId]));
  }, [dispatch, playlistId]);
  const isInItsOrganization = useItsOrganization(playlist);

  if (!playlist) return <PreviewLoader failure={failure} onRetry={load} />;
  if (!isInItsOrganization) return <PreviewLoader />;
  return <Preview key={playlistId} playlist={playlist} params={params} />;
}

function Preview({ playlist, params }: { playlist: PlaylistRecord; params: Params }) {
  const { id, is_quiz, subject } = playlist;
  const dispatch = useDispatch();
  const [isDashboard, setIsDashboard] = useState(false);
  const edit = () => {
    const props = is_quiz ? { quiz_id: id } : { playlist_id: id };
    dispatch(trackEvent({ event: 'edit', props }));
    dispatch(setPlaylistToEdit({ playlist }));
    const { EditQuizStack } = Routes;
    // The stack of a quiz may be open already, at the end of its creation.
    if (is_quiz) navigate(EditQuizStack.StackName, { screen: EditQuizStack.EditQuiz });
    else openPlaylistHub();
  };
  return (
    <ItemPreview
      item={playlist}
      params={params}
      url={usePageAddress(playlist, params, isDashboard)}
      isDashboard={isDashboard}
      onToggleMode={() => setIsDashboard(!isDashboard)}
      participants={playlist.participants}
      isShareable={playlist.vesk_shares.some(({ no_sections }) => no_sections === false)}
      onEdit={edit}
      onClone={org => dispatch(clonePlaylist({ playlist, org }))}
      onDelete={() => dispatch(deletePlaylist(id, subject))}
    >
      <CreatorsName isQuiz={is_quiz} name={playlist.creator_name} />
    </ItemPreview>
  );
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
