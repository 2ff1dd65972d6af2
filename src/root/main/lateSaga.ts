import { spawn } from 'typed-redux-saga';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/data/content/drafts/draftsSagaWatcher';
import { iconsSagaWatcher } from '@/data/content/icons/iconsSagaWatcher';
import { createPlaylistSagaWatcher } from '@/data/content/open_playlist/createPlaylistSagaWatcher';
import { introVideoSagaWatcher } from '@/data/intro_pipeline/pipeline/introVideoSagaWatcher';
import { introMediaProcessingSagaWatcher } from '@/data/intro_pipeline/tracking/introMediaProcessingSagaWatcher';
import { sharePanelSaga } from '@/data/sharing/sharePanelSaga';
import { attributesSaga } from '@/data/stats/attributes/attributesSaga';
import { analyticsOverviewSaga } from '@/data/stats/counters/analyticsOverviewSaga';
import { analyticsSaga } from '@/data/stats/lists/analyticsSaga';
import { showCopySaga } from '@/flows/openers/showCopy';
import { timelineEditor } from './timelineEditor';

const watchers = [
  createPlaylistSagaWatcher,
  iconsSagaWatcher,
  createVeskSagaWatcher,
  introVideoSagaWatcher,
  introMediaProcessingSagaWatcher,
  draftsSagaWatcher,
  sharePanelSaga,
  analyticsSaga,
  analyticsOverviewSaga,
  attributesSaga,
  showCopySaga,
  ...(timelineEditor.watchers ?? []),
];

/** The workflows that the home's first picture does without. */
export function* lateSaga() {
  for (const watcher of watchers) yield* spawn(watcher);
}
