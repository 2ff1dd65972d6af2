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
import { AppModals } from '@/root/app_modals/AppModals';
import { SupportPanel } from '@/root/support/SupportPanel';
import { MediaHost } from '@/screens/media_editors/MediaHost';
import { NewPassword } from '@/screens/sign_in/auth_stack/NewPassword';
import { SignInAgain } from '@/screens/sign_in/auth_stack/SignInAgain';
import { SharePanel } from '@/shared/share/share_panel/SharePanel';
import { isWeb } from '@/platform/os';
import { keepSavesOnDevice } from '@/root/store/keepSavesOnDevice';
import { store } from '@/root/store/store';
import { timelineEditor } from './timelineEditor';
import { addMainReducers } from './addMainReducers';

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

/** What workflows open over the screens. The store says what is open, so it may come after it was asked for. */
export function LatePanels() {
  return (
    <>
      <SharePanel />
      <AppModals />
      <SignInAgain />
      <NewPassword />
      <SupportPanel />
      <MediaHost />
    </>
  );
}

export function extendStore() {
  addMainReducers(store);
  // A browser asks before it ends the page.
  if (!isWeb) keepSavesOnDevice(store);
}
