import { createAppStore } from './createAppStore';
import { persistAppActivity } from './persistAppActivity';
import { rootSaga } from './rootSaga';

export const { store, runSaga } = createAppStore();

runSaga(rootSaga);

// For tools that drive a running app.
Object.assign(globalThis, { getStore: () => store });

/** Resolves when what the last launch stored is back; nothing is drawn before. */
export const storeRestored = persistAppActivity(store);
