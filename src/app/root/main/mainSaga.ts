/*
 * Starts the signed-in app's workflows side by side. The list names the watchers, and the saga
 * walks through it once, spawning each as a task of its own, and is then done. A new workflow
 * takes part by being added to the list.
 */
import { spawn } from 'typed-redux-saga';
import { questionnaireSaga } from '@/accounts/questionnaire/questionnaireSaga';
import { createVeskSagaWatcher } from '@/content/create_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/content/drafts/draftsSagaWatcher';
import { feedSagaWatcher } from '@/content/feed/feedSagaWatcher';
import { iconsSagaWatcher } from '@/content/icons/iconsSagaWatcher';
import { playlistSagaWatcher } from '@/content/playlists/playlistSagaWatcher';
import { createPlaylistSagaWatcher } from '@/content/quiz_vesks/createPlaylistSagaWatcher';
import { veskSagaWatcher } from '@/content/vesks/veskSagaWatcher';
import { vesksFeedSagaWatcher } from '@/content/vesks_feed/vesksFeedSagaWatcher';
import { veskChangesSagaWatcher } from '@/creation/vesk_changes/veskChangesSagaWatcher';
import { exploreSagaWatcher } from '@/feeds/explore/exploreSagaWatcher';
import { introVideoSagaWatcher } from '@/intro_pipeline/pipeline/introVideoSagaWatcher';
import { introMediaProcessingSagaWatcher } from '@/intro_pipeline/tracking/introMediaProcessingSagaWatcher';
import { organizationSaga } from '@/organizations/workflows/organizationSaga';
import { playlistChangesSagaWatcher } from '@/playlists/changes/playlistChangesSagaWatcher';
import { sharePanelSaga } from '@/sharing/share_panel/sharePanelSaga';
import { attributesSaga } from '@/stats_data/attributes/attributesSaga';
import { analyticsOverviewSaga } from '@/stats_data/counters/analyticsOverviewSaga';
import { analyticsSaga } from '@/stats_data/lists/analyticsSaga';

/**
 * Actions dispatched before a watcher listens are not kept for it. A workflow that depends on an
 * earlier request has to make it again, as questionnaireSaga does when it puts its own load
 * actions.
 */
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
];

/**
 * The workflows of the signed-in app. They start when its screens are first loaded; one that breaks
 * leaves the others running.
 */
export function* mainSaga() {
  // A spawned task is detached: cancelling mainSaga would not stop it. With fork, an uncaught
  // error in one would cancel the rest.
  for (const watcher of watchers) yield* spawn(watcher);
}
