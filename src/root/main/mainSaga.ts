import { spawn } from 'typed-redux-saga';
import { questionnaireSaga } from '@/data/accounts/questionnaire/questionnaireSaga';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/data/content/drafts/draftsSagaWatcher';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import { iconsSagaWatcher } from '@/data/content/icons/iconsSagaWatcher';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { createPlaylistSagaWatcher } from '@/data/content/open_playlist/createPlaylistSagaWatcher';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { vesksFeedSagaWatcher } from '@/data/content/vesks_feed/vesksFeedSagaWatcher';
import { veskChangesSagaWatcher } from '@/screens/vesk/vesk_changes/veskChangesSagaWatcher';
import { exploreSagaWatcher } from '@/screens/home/explore/exploreSagaWatcher';
import { introVideoSagaWatcher } from '@/data/intro_pipeline/pipeline/introVideoSagaWatcher';
import { introMediaProcessingSagaWatcher } from '@/data/intro_pipeline/tracking/introMediaProcessingSagaWatcher';
import { organizationSaga } from '@/data/organizations/organizationSaga';
import { playlistChangesSagaWatcher } from '@/screens/playlists/playlistChangesSagaWatcher';
import { sharePanelSaga } from '@/shared/share/share_panel/sharePanelSaga';
import { attributesSaga } from '@/data/stats/attributes/attributesSaga';
import { analyticsOverviewSaga } from '@/data/stats/counters/analyticsOverviewSaga';
import { analyticsSaga } from '@/data/stats/lists/analyticsSaga';
import { videoEditorSaga } from '@/data/video_editor/videoEditorSaga';
import { cloudAssetsSagaWatcher } from '@/data/video_editor/assets/cloudAssetsSagaWatcher';

const watchers = [
  veskSagaWatcher,
  playlistSagaWatcher,
  createPlaylistSagaWatcher,
  iconsSagaWatcher,
  createVeskSagaWatcher,
  veskChangesSagaWatcher,
  playlistChangesSagaWatcher,
  introVideoSagaWatcher,
  introMediaProcessingSagaWatcher,
  organizationSaga,
  draftsSagaWatcher,
  feedSagaWatcher,
  vesksFeedSagaWatcher,
  exploreSagaWatcher,
  questionnaireSaga,
  sharePanelSaga,
  analyticsSaga,
  analyticsOverviewSaga,
  attributesSaga,
  videoEditorSaga,
  cloudAssetsSagaWatcher,
];

/**
 * The workflows of the signed-in app. They start when its screens are first loaded; one that breaks
 * leaves the others running.
 */
export function* mainSaga() {
  for (const watcher of watchers) yield* spawn(watcher);
}
