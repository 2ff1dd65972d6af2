/*
 * Copies a playlist or quiz into an organization, then reloads the feed, selects its tab and shows
 * a toast. A set shared by all runs of the saga holds the copies under way, while the run from
 * `startPlaylistRun` carries the progress mark. The steps after the request are taken only if
 * `run.end` agrees.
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
import { EInProgressTask } from '@/content/vesks/itemTasks';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz } from './playlistApi';
import { startPlaylistRun } from './startPlaylistRun';

/** "<playlist>/<organization>": a second tap on the same copy makes no second one. */
const underWay = new Set<string>();

export function* clonePlaylistRequestSaga({
  payload: { playlist, org },
}: ReturnType<typeof clonePlaylistAction>) {
  const copy = `${playlist.id}/${org.id}`;
  // No yield stands between this check and the add, so two taps cannot both pass. Playlist 51 into
  // organization 12 is "51/12"; a copy of it into organization 13 has another key and may run
  // beside it.
  if (underWay.has(copy)) return;
  underWay.add(copy);
  yield* put(loadVeskHelperConfigs());
  const run = yield* call(startPlaylistRun, playlist.id, EInProgressTask.CLONE);
  try {
    const user = yield* select(userSelector);
    const activeOrganization = yield* select(activeOrganizationSelector);
    if (!user) return;
    const target = { organization: org.id, owner: user.id };
    const { data } = playlist.is_quiz
      ? yield* call(cloneQuiz, { ...target, quiz: playlist.id })
      : yield* call(clonePlaylist, { ...target, playlist: playlist.id });
    if (!(yield* run.end('SUCCESS'))) return;

    const props = { playlist_id: data.clone_id, inspiration_vesk: false };
    yield* put(trackEvent({ event: 'clone', props }));
    if (getOrganizations(user, { isCreator: true }).length === 1) {
      const { StackName, Home } = Routes.HomeStack;
      yield* call(navigate, StackName, { screen: Home });
    }
    yield* put(loadNextPage({ reset: true }));
    yield* put(setHomeActiveTab(Tabs.FEED));
    // The workspace is named only when the copy went to another organization than the active one.
    // That one was read before the request, so a switch during the request does not count.
    yield* call(() =>
      showToast(EToastTypes.copySuccess, {
        veskName: playlist.subject,
        workspaceName: org.id === activeOrganization.id ? undefined : org.name,
      }),
    );
  } catch (error) {
    if (yield* run.end('ERROR')) yield* call(showFailure, 'clonePlaylistRequestSaga', error);
  } finally {
    // Reached after the early returns and on cancellation too, so that a later tap can start the
    // same copy again.
    underWay.delete(copy);
  }
}
