import { navigate, push } from '@/core/navigation/navigate';
import type { ScreenParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

const { StackName, PreviewVesk, PreviewPlaylist, Dashboard } = Routes.PreviewStack;

/** The page of the web dashboard that shows what a tab of the statistics shows. */
const pageOfTab: Record<string, string> = {
  [EAnalyticsScreenTabs.ANSWERS]: 'answer-analysis',
  [EAnalyticsScreenTabs.COMMENTS]: 'discussion',
};

const openDashboard =
  (objects: 'vesks' | 'playlists' | 'quizzes') =>
  (id: number, page = 'overview') =>
    navigate(StackName, {
      screen: Dashboard,
      params: { path: `/${objects}/${id}/${encodeURIComponent(page)}` },
    });

const openPreviewVeskDashboard = openDashboard('vesks');
export const openPreviewPlaylistDashboard = openDashboard('playlists');
export const openPreviewQuizDashboard = openDashboard('quizzes');

export function openPreviewVesk({
  tab,
  ...params
}: ScreenParams['PreviewVesk'] & { tab?: string }) {
  if (tab) openPreviewVeskDashboard(params.veskId, pageOfTab[tab]);
  else navigate(StackName, { screen: PreviewVesk, params });
}

export const openShareVesk = (veskId: number) => openPreviewVesk({ veskId, shareOnMount: true });

type PlaylistPreview = ScreenParams['PreviewPlaylist'];

/** An edit is gone back to, though it may have begun in a preview. */
export const openPreviewPlaylist = (params: PlaylistPreview) =>
  (params.isEdit ? push : navigate)(StackName, { screen: PreviewPlaylist, params });

/** A quiz is a playlist of its own kind. */
export const openPreviewQuiz = ({
  quizId,
  ...options
}: Omit<PlaylistPreview, 'playlistId'> & { quizId: number }) =>
  openPreviewPlaylist({ playlistId: quizId, ...options });

export const openSharePlaylist = (playlistId: number) =>
  openPreviewPlaylist({ playlistId, shareOnMount: true });
export const openShareQuiz = openSharePlaylist;
