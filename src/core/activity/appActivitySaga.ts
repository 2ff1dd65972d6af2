import { fork, takeEvery, takeLatest, takeLeading } from 'typed-redux-saga';
import { isWeb } from '@/platform/os';
import {
  logErrorSaga,
  logSaga,
  processLogsQueueSaga,
  trackEventSaga,
} from '@/core/tracking/trackingSagas';
import { reported } from '@/core/workflows/reported';
import * as activity from './appActivitySlice';
import { setAvaitingEnhancementsSaga, setVeskAvaitingEnhancementsSaga } from './awaitingSagas';
import { loadConfigSaga } from './loadConfigSaga';
import { loadContentLocalesSaga, loadVeskHelperConfigsSaga } from './helperFilesSagas';
import {
  initSaga,
  setRequestNotificationPermissionsModalShownSaga,
  updateUserOrgPreferencesSaga,
} from './initSaga';
import { testSlowConnection } from './testSlowConnection';

export function* appActivitySaga() {
  yield* takeLatest(activity.loadConfig, reported('loadConfigSaga', loadConfigSaga));
  yield* takeLatest(activity.runInit, reported('initSaga', initSaga));
  yield* takeLatest(
    activity.setRequestNotificationPermissionsModalShown,
    reported(
      'setRequestNotificationPermissionsModalShownSaga',
      setRequestNotificationPermissionsModalShownSaga,
    ),
  );
  yield* takeLatest(
    activity.updateUserOrgPreferences,
    reported('updateUserOrgPreferencesSaga', updateUserOrgPreferencesSaga),
  );
  yield* takeLatest(
    activity.setAvaitingEnhancements,
    reported('setAvaitingEnhancementsSaga', setAvaitingEnhancementsSaga),
  );
  yield* takeLatest(
    activity.setVeskAvaitingEnhancements,
    reported('setVeskAvaitingEnhancementsSaga', setVeskAvaitingEnhancementsSaga),
  );
  // Reports are not guarded by `reported`: an error of theirs would make the next one.
  yield* takeEvery(activity.trackEvent, trackEventSaga);
  yield* takeEvery(activity.log, logSaga);
  yield* takeEvery(activity.logError, logErrorSaga);
  yield* takeLeading([activity.setIsConnected, activity.setAppState], processLogsQueueSaga);
  yield* takeLeading(
    activity.loadVeskHelperConfigs,
    reported('loadVeskHelperConfigsSaga', loadVeskHelperConfigsSaga),
  );
  yield* takeLeading(
    activity.loadContentLocales,
    reported('loadContentLocalesSaga', loadContentLocalesSaga),
  );
  if (!isWeb) yield* fork(testSlowConnection);
}
