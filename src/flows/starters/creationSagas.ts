import { call, put, select } from 'typed-redux-saga';
import { userOrgPreferencesSelector } from '@/core/activity/appActivitySelectors';
import { loadVeskHelperConfigs } from '@/core/activity/appActivitySlice';
import { navigate, replace } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { resetCreatePlaylistState } from '@/data/content/open_playlist/createPlaylistSlice';
import { clearCreateVeskState } from '@/data/content/open_vesk/createVeskActions';
import { nextPageSelector, searchStrSelector } from '@/data/content/vesks_feed/vesksFeedSelectors';
import { loadNextPage, setSearchStr } from '@/data/content/vesks_feed/vesksFeedSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { isWeb } from '@/platform/os';

/** The web app leaves the home for good: its side column leads back. */
const open = isWeb ? replace : navigate;

export function* startVeskCreationSaga() {
  // The steps show their helper panels when these have come, and do without them otherwise.
  yield* put(loadVeskHelperConfigs());
  const { skip_create_vesk_flow_overview_screen: skipsOverview } = yield* select(
    userOrgPreferencesSelector,
  );
  const { StackName, VeskTellYourStory, CreateVeskInfo } = Routes.CreateVeskStack;
  yield* put(clearCreateVeskState());
  yield* put(cleanEditAndCreateVeskState());
  yield* call(() =>
    open(StackName, { screen: skipsOverview ? VeskTellYourStory : CreateVeskInfo }),
  );
}

export function* startPlaylistCreationSaga() {
  const { skip_create_playlist_flow_overview_screen: skipsOverview } = yield* select(
    userOrgPreferencesSelector,
  );
  const { StackName, AddVesks, CreatePlaylistInfo } = Routes.CreatePlaylistStack;
  yield* put(resetCreatePlaylistState());
  // What can be chosen comes while the way there is explained. The last playlist's words would hide most of it.
  if ((yield* select(nextPageSelector)) === 1 || (yield* select(searchStrSelector))) {
    yield* put(setSearchStr(''));
    yield* put(loadNextPage({ reset: true }));
  }
  yield* call(() => open(StackName, { screen: skipsOverview ? AddVesks : CreatePlaylistInfo }));
}
