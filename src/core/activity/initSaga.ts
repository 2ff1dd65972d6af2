import { all, call, put, select, take } from 'typed-redux-saga';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { IS_NOTIFICATION_PERMISSIONS_MODAL_SHOWN } from '@/core/environment/environment';
import { getIdentity } from '@/core/host/host';
import { getMyPreferences, patchUserOrgPreferences } from '@/core/services/appServices';
import { reported } from '@/core/workflows/reported';
import { configSelector } from './appActivitySelectors';
import {
  setConfig,
  setIsMobileStatsExplanationVideoWatched,
  setIsRequestNotificationPermissionsModalShown,
  userOrgPreferencesSuccess,
  type setRequestNotificationPermissionsModalShown,
  type updateUserOrgPreferences,
} from './appActivitySlice';
import { loadAvaitingEnhancementsSaga } from './awaitingSagas';

/** Device-storage key; "true" once the video about the statistics has been watched. */
export const STATS_VIDEO_WATCHED = 'mobileStatsIntroVideoWatched';

/** What the signed-in app needs besides its content. The four loads don't depend on each other. */
export function* initSaga() {
  if (!(yield* select(configSelector))) yield* take(setConfig);
  yield* all([
    call(reported('loadUserOrgPreferencesSaga', loadUserOrgPreferencesSaga)),
    call(reported('loadAvaitingEnhancementsSaga', loadAvaitingEnhancementsSaga)),
    call(reported('initNotificationsPermissionSaga', initNotificationsPermissionSaga)),
    call(
      reported(
        'isMobileStatsExplanationVideoWatchedSaga',
        isMobileStatsExplanationVideoWatchedSaga,
      ),
    ),
  ]);
}

function* loadUserOrgPreferencesSaga() {
  const { id } = getIdentity().organization;
  if (id === undefined) return;
  yield* put(userOrgPreferencesSuccess(yield* call(getMyPreferences, id)));
}

function* initNotificationsPermissionSaga() {
  const stored = yield* call(deviceStorage.getItem, IS_NOTIFICATION_PERMISSIONS_MODAL_SHOWN);
  yield* put(setIsRequestNotificationPermissionsModalShown(stored === '1'));
}

function* isMobileStatsExplanationVideoWatchedSaga() {
  const stored = yield* call(deviceStorage.getItem, STATS_VIDEO_WATCHED);
  yield* put(setIsMobileStatsExplanationVideoWatched(stored === 'true'));
}

export function* setRequestNotificationPermissionsModalShownSaga({
  payload,
}: ReturnType<typeof setRequestNotificationPermissionsModalShown>) {
  const stored = payload ? '1' : '0';
  yield* call(deviceStorage.setItem, IS_NOTIFICATION_PERMISSIONS_MODAL_SHOWN, stored);
  yield* put(setIsRequestNotificationPermissionsModalShown(payload));
}

export function* updateUserOrgPreferencesSaga({
  payload,
}: ReturnType<typeof updateUserOrgPreferences>) {
  const { id } = getIdentity().organization;
  if (id === undefined) return;
  yield* put(userOrgPreferencesSuccess(yield* call(patchUserOrgPreferences, id, payload)));
}
