import { afterAll, afterEach, beforeAll, beforeEach, jest } from '@jest/globals';
import { logout } from '@/data/accounts/auth/authSlice';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { plainApi } from '@/core/http/plainApi';
import { VesksApi, VesksApiNoAuth } from '@/core/http/vesksApi';
import { addMainReducers } from '@/root/main/addMainReducers';
import { timelineEditor } from '@/root/main/timelineEditor.web';
import { createAppStore } from '@/root/store/createAppStore';
import { fillScenario } from '../../backend/scenarios/scenarios';
import { createServer } from '../../backend/server/createServer';

/** The local backend on a port of its own, with the app's HTTP clients pointed at it. */
export async function startTestBackend() {
  const { app, backend } = await createServer();
  const address = await app.listen({ port: 0, host: '127.0.0.1' });
  for (const client of [VesksApi, VesksApiNoAuth, plainApi]) {
    if (client.defaults.baseURL) client.defaults.baseURL = `${address}/api`;
    client.interceptors.request.use(config => ({
      ...config,
      url: config.url?.replace(BASE_BACKEND_URL, address),
    }));
  }
  return { ...backend, stop: () => app.close() };
}

/** The real store with the workflows under test, as after a start of the app. */
export function startTestApp(...watchers: Array<() => Generator>) {
  const { store, runSaga } = createAppStore();
  addMainReducers(store, timelineEditor);
  const tasks = watchers.map(watcher => runSaga(watcher));
  return { ...store, stop: () => tasks.forEach(task => task.cancel()) };
}

/** Only what never comes takes so long, ms. */
const PATIENCE = 200_000;

/** Waits until something is true; gives what it found. */
export async function until<Found>(look: () => Found): Promise<NonNullable<Found>> {
  const end = Date.now() + PATIENCE;
  while (true) {
    const found = look();
    if (found) return found;
    if (Date.now() > end) throw new Error(`This never became true: ${look}`);
    await new Promise(resolve => setTimeout(resolve, 5));
  }
}

/** For a whole file of tests: each has the demo scenario and a fresh app, and ends signed out. */
export function withTestApp(...watchers: Array<() => Generator>) {
  // Before the app is stopped.
  afterEach(async () => {
    on.dispatch(logout());
    await until(() => on.state().auth.isFinishedInitAuth);
  });
  const on = withScenario('demo', watchers);
  return on;
}

/** For a whole file of tests: each has a scenario of the backend and a fresh app. */
export function withScenario(scenario: string, watchers: Array<() => Generator>) {
  let backend: Awaited<ReturnType<typeof startTestBackend>>;
  let app: ReturnType<typeof startTestApp>;
  const requests = () => backend.requestLog.after(0);
  beforeAll(async () => {
    backend = await startTestBackend();
  });
  afterAll(() => backend.stop());
  beforeEach(() => {
    fillScenario(scenario, backend);
    backend.rules.remove();
    backend.outbox.clear();
    backend.requestLog.clear();
    jest.clearAllMocks();
    app = startTestApp(...watchers);
  });
  afterEach(() => {
    // Ends what the workflows still wait for.
    if (app.getState().auth.user) app.dispatch(logout());
    app.stop();
  });
  return {
    get app() {
      return app;
    },
    get backend() {
      return backend;
    },
    dispatch: (action: Parameters<typeof app.dispatch>[0]) => app.dispatch(action),
    state: () => app.getState(),
    requests: (path: string) => requests().filter(entry => entry.path === path),
    sent: (method: string, path: RegExp) =>
      requests().filter(entry => entry.method === method && path.test(entry.path)),
    /** Until all requests are answered, and those that follow from the answers. */
    async quiet() {
      // Rounds, not one longer pause: on a busy machine time passes without anything being done.
      for (let calmRounds = 0, seen = -1; calmRounds < 5; calmRounds += 1) {
        if (seen < requests().length) calmRounds = 0;
        seen = requests().length;
        await new Promise(resolve => setTimeout(resolve, 8));
        await until(() => requests().every(({ ms }) => ms !== null));
      }
    },
    /** The app is started anew, on the same device. */
    restart() {
      app.stop();
      app = startTestApp(...watchers);
    },
  };
}
