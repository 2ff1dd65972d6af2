import { spawn } from 'typed-redux-saga';
import { questionnaireSaga } from '@/data/accounts/questionnaire/questionnaireSaga';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { vesksFeedSagaWatcher } from '@/data/content/vesks_feed/vesksFeedSagaWatcher';
import { organizationSaga } from '@/data/organizations/organizationSaga';
import { exploreSagaWatcher } from '@/data/content/explore/exploreSagaWatcher';
import { runLateSaga } from './runLateSaga';

const watchers = [
  veskSagaWatcher,
  playlistSagaWatcher,
  organizationSaga,
  feedSagaWatcher,
  vesksFeedSagaWatcher,
  exploreSagaWatcher,
  // Whether a newcomer was invited is known only until the invitation has been taken up.
  questionnaireSaga,
  runLateSaga,
];

/**
 * The workflows of the home. They start when its screens are first loaded; one that breaks leaves the
 * others running. Those of what is opened from there follow (late.tsx).
 */
export function* mainSaga() {
  for (const watcher of watchers) yield* spawn(watcher);
}
