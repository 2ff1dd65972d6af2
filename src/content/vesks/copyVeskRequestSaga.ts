/*
 * Has the server clone a vesk and then leads the user to the feed with a toast. A progress marker
 * for this vesk is set before the request, which also turns away a second tap while the copy runs.
 * After the answer, `run.end` decides: unless it answers true, there is no event, no navigation
 * and no toast.
 */
import { call, put, select } from 'typed-redux-saga';
import { activeOrganizationSelector, userSelector } from '@/accounts/auth/authSelectors';
import { getOrganizations } from '@/accounts/organizations/getOrganizations';
import { loadVeskHelperConfigs, trackEvent } from '@/app/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/app/core/home_state/homeScreenSlice';
import { navigate } from '@/app/core/navigation/navigate';
import { Routes } from '@/app/core/routes/Routes';
import { showFailure } from '@/content/creation/showFailure';
import { loadNextPage } from '@/content/feed/feedSlice';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { EInProgressStatus, EInProgressTask } from './itemTasks';
import type { copyVesk } from './veskActions';
import * as veskApi from './veskApi';
import { startVeskRun } from './veskCoverSagas';
import { veskInProgressSelector } from './veskSelectors';

/** Copies a vesk for the user, into this organization or another one. */
export function* copyVeskRequestSaga({ payload: { vesk, org } }: ReturnType<typeof copyVesk>) {
  const running = yield* select(veskInProgressSelector(vesk.id, EInProgressTask.CLONE));
  // A second tap; the marker of an ended copy only shows how it went.
  if (running?.status === EInProgressStatus.IN_PROGRESS) return;
  yield* put(loadVeskHelperConfigs());
  const run = yield* call(startVeskRun, vesk.id, EInProgressTask.CLONE);
  try {
    const user = yield* select(userSelector);
    const active = yield* select(activeOrganizationSelector);
    const target = org ?? active;
    // Passing the active organization as `org` counts as the same one too. "Fire drill" copied
    // within it becomes "Copy of Fire drill"; in another organization it keeps its name.
    const isSameOrganization = target.id === active.id;
    const { data } = yield* call(veskApi.copyVesk, {
      vesk: vesk.id,
      cloned_vesk_name: isSameOrganization ? `Copy of ${vesk.subject}` : vesk.subject,
      organization: target.id,
      owner: user?.id,
    });
    if (!(yield* run.end('SUCCESS'))) return;

    const props = { vesk_id: data.clone_id, inspiration_vesk: false };
    yield* put(trackEvent({ event: 'clone', props }));
    // With exactly one organization in the list the app goes to Home; with none or several it
    // stays on the current screen.
    if (getOrganizations(user, { isCreator: true }).length === 1) {
      const { StackName, Home } = Routes.HomeStack;
      yield* call(navigate, StackName, { screen: Home });
    }
    // Starts the feed over, since the pages loaded before the copy can't contain it.
    yield* put(loadNextPage({ reset: true }));
    yield* put(setHomeActiveTab(Tabs.FEED));
    yield* call(() =>
      showToast(EToastTypes.copySuccess, {
        veskName: vesk.subject,
        workspaceName: isSameOrganization ? undefined : target.name,
      }),
    );
  } catch (error) {
    // Errors from the steps after a successful end land here as well, so the message too depends
    // on what `run.end` answers.
    if (yield* run.end('ERROR')) yield* call(showFailure, 'copyVeskRequestSaga', error);
  }
}
