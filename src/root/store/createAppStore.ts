import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { connectCore } from '@/core/host/host';
import { describeError } from '@/core/errors/describeError';
import { writeError } from '@/core/tracking/consoleLines';
import {
  activeOrganizationIdSelector,
  activeOrganizationSelector,
  leadNameSelector,
  userSelector,
} from '@/data/accounts/auth/authSelectors';
import { organizationCreatedAtSelector } from '@/data/accounts/organizations/organizationSelectors';
import { rootReducer } from './rootReducer';

/** A runner of workflows, which gets its actions as a middleware. */
export const createSagas = () =>
  createSagaMiddleware({
    onError: error => writeError('A watcher has ended', describeError(error)),
  });

/** The store, its workflow runner, and core connected to both. */
export function createAppStore() {
  const sagas = createSagas();
  const store = configureStore({
    reducer: rootReducer,
    // Some slices hold callbacks, which the checks for plain data would report.
    middleware: getDefault =>
      getDefault({ thunk: false, serializableCheck: false, immutableCheck: false }).concat(sagas),
  });
  connectCore({
    getState: store.getState,
    dispatch: store.dispatch,
    getIdentity() {
      const state = store.getState();
      return {
        user: userSelector(state),
        organization: activeOrganizationSelector(state),
        activeOrganizationId: activeOrganizationIdSelector(state),
        leadName: leadNameSelector(state),
        organizationCreatedAt: organizationCreatedAtSelector(state),
      };
    },
  });
  return { store, runSaga: sagas.run };
}

export type AppStore = ReturnType<typeof createAppStore>['store'];
