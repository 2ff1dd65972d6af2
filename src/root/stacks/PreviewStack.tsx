import { Dashboard } from '@/screens/previews/Dashboard';
import { PreviewExploreVesk } from '@/screens/previews/explore_preview/PreviewExploreVesk';
import { PreviewPlaylist } from '@/screens/previews/PreviewPlaylist';
import { PreviewVesk } from '@/screens/previews/vesk_preview/PreviewVesk';
import { ScreenStack } from './ScreenStack';

/** Pages of learners and of the dashboard, shown inside the app. The openers give the parameters. */
export const PreviewStack = () => (
  <ScreenStack screens={{ PreviewVesk, PreviewPlaylist, PreviewExploreVesk, Dashboard }} />
);
