import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

type Id = number | string;

const preview = Routes.PreviewStack;
const open = (screen: string, params: object) => navigate(preview.StackName, { screen, params });

/** The page of the web dashboard that shows what a tab of the statistics shows. */
const pageOfTab: Record<string, string> = {
  [EAnalyticsScreenTabs.ANSWERS]: 'answer-analysis',
  [EAnalyticsScreenTabs.COMMENTS]: 'discussion',
};

const openDashboard =
  (objects: 'vesks' | 'playlists' | 'quizzes') =>
  (id: Id, page = 'overview') =>
    open(preview.Dashboard, {
      path: `/${objects}/${encodeURIComponent(id)}/${encodeURIComponent(page)}`,
    });

export const openPreviewVeskDashboard = openDashboard('vesks');
export const openPreviewPlaylistDashboard = openDashboard('playlists');
export const openPreviewQuizDashboard = openDashboard('quizzes');

interface VeskPreview {
  veskId: Id;
  /** The preview mode when absent. */
  initialMode?: string;
  withoutDelete?: boolean;
  withoutEdit?: boolean;
  withoutClone?: boolean;
  /** Opens the share panel once, when the screen shows. */
  shareOnMount?: boolean;
}

export function openPreviewVesk({ tab, ...params }: VeskPreview & { tab?: string }) {
  if (tab) openPreviewVeskDashboard(params.veskId, pageOfTab[tab]);
  else open(preview.PreviewVesk, params);
}

export const openShareVesk = (veskId: Id) => openPreviewVesk({ veskId, shareOnMount: true });

interface PreviewOptions {
  /** The preview follows an edit: its events say so. */
  isEdit?: boolean;
  shareOnMount?: boolean;
}

export const openPreviewPlaylist = (params: PreviewOptions & { playlistId: Id }) =>
  open(preview.PreviewPlaylist, params);

/** A quiz is a playlist of its own kind. */
export const openPreviewQuiz = ({ quizId, ...options }: PreviewOptions & { quizId: Id }) =>
  openPreviewPlaylist({ playlistId: quizId, ...options });

export const openSharePlaylist = (playlistId: Id) =>
  openPreviewPlaylist({ playlistId, shareOnMount: true });
export const openShareQuiz = openSharePlaylist;
