import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenParams, ScreenRoute } from '@/core/routes/routeParams';
import { fetchFullPlaylists } from '@/data/content/playlists/playlistActions';
import {
  playlistFailureSelector,
  playlistItemSelector,
} from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { CreatorsName } from './control_panel/CreatorsName';
import {
  CopyButton,
  EditButton,
  PreviewDeleteButton,
  ShareButton,
} from './control_panel/panelButtons';
import { PreviewControlPanel } from './control_panel/PreviewControlPanel';
import { StatisticsButton } from './control_panel/StatisticsButton';
import { SwipePage } from './control_panel/SwipePage';
import { CloneDialog } from '@/shared/share/CloneDialog';
import { PreviewLayout } from './preview_stack/PreviewLayout';
import { PreviewLoader } from './preview_stack/PreviewLoader';
import { useItsOrganization } from './useItsOrganization';
import { usePlaylistPreview } from './usePlaylistPreview';

const confirmDeletePlaylistQuizButtonDataSet = { cy: 'confirm-delete-playlist-quiz-btn' };

const playlistQuizEditButtonDataSet = {
  'intercom-target': 'edit-btn',
  cy: 'playlist-quiz-edition-btn',
};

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

interface PreviewProps {
  playlist: PlaylistRecord;
  params: ScreenParams['PreviewPlaylist'];
}

function Preview({ playlist, params }: PreviewProps) {
  const { t } = useTranslation();
  const { cloning, deletion, ...preview } = usePlaylistPreview(playlist, params);
  const { is_quiz, subject } = playlist;
  const hasSecondPage = preview.canClone || preview.mayManage;
  const deleteTexts = is_quiz ? 'deleteQuizModal' : 'deletePlaylistModal';
  return (
    <PreviewLayout url={preview.url} title={subject}>
      <PreviewControlPanel maxPages={hasSecondPage ? 2 : 1}>
        <SwipePage>
          <StatisticsButton
            onPress={preview.toggleMode}
            isDashboard={preview.isDashboard}
            watched={playlist.watched}
            participants={playlist.participants}
            comments={playlist.comments}
          />
          {preview.mayManage && (
            <EditButton dataSet={playlistQuizEditButtonDataSet} onPress={preview.edit} />
          )}
          {preview.canShare && (
            <ShareButton disabled={!playlist.sharing_mode} onPress={preview.share} />
          )}
        </SwipePage>
        {hasSecondPage && (
          <SwipePage>
            {preview.canClone && <CopyButton onPress={cloning.ask} />}
            {preview.mayManage && <PreviewDeleteButton onPress={deletion.ask} />}
          </SwipePage>
        )}
      </PreviewControlPanel>
      <CreatorsName isQuiz={is_quiz} name={playlist.creator_name} />
      <CloneDialog
        title={t(is_quiz ? 'cloneQuizModal.title' : 'clonePlaylistModal.title')}
        veskName={subject}
        {...cloning.dialog}
      />
      <BlueAndRedButtonsModal
        isVisible={deletion.isVisible}
        title={t(`${deleteTexts}.title`)}
        description={t(`${deleteTexts}.description`)}
        onClose={deletion.close}
        leftButtonLabel={t('deletePlaylistModal.cancel')}
        rightButtonLabel={t('deletePlaylistModal.delete')}
        onRightButtonClick={deletion.confirm}
        dataSet={confirmDeletePlaylistQuizButtonDataSet}
      />
    </PreviewLayout>
  );
}
