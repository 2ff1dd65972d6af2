import fastify from 'fastify';
import { Outbox } from '../dev/Outbox';
import { RequestLog } from '../dev/RequestLog';
import { Rules } from '../dev/Rules';
import { routes } from '../routes';
import { fillScenario } from '../scenarios/scenarios';
import { MediaFiles } from '../store/MediaFiles';
import { StateFile } from '../store/stateFile';
import { Store } from '../store/Store';
import type { Backend } from './Backend';
import { sendAnswers } from './answers';
import { markSignedOutPages } from '../accounts/signedOutMark';
import { allowOrigins } from './cors';
import { readForms } from './forms';
import { parseBodies } from './parsers';
import { answerErrors } from './Refusal';
import { Timers } from './Timers';
import { serveWebBuild } from './webBuild';

export interface ServerOptions {
  /** The file that keeps the state; without it all is gone with the process. */
  data?: string;
  /** The folder of the built web app. */
  webBuild?: string;
}

export async function createServer({ data, webBuild }: ServerOptions = {}) {
  const app = fastify({
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 1000 },
  });
  const store = new Store();
  const backend: Backend = {
    store,
    files: new MediaFiles(data?.replace(/(\.json)?$/, '-files')),
    outbox: new Outbox(),
    timers: new Timers(),
    requestLog: new RequestLog(),
    rules: new Rules(),
  };

  const stateFile = data ? new StateFile(store, data) : undefined;
  if (!stateFile?.load()) fillScenario('demo', backend);
  stateFile?.follow();

  // The order counts: the log sees what rules then change, and rules come before any route.
  backend.requestLog.listen(app);
  allowOrigins(app);
  parseBodies(app, backend.requestLog);
  readForms(app, backend.files);
  backend.requestLog.listenToBodies(app);
  backend.rules.apply(app, backend.requestLog);
  sendAnswers(app);
  answerErrors(app);

  markSignedOutPages(app, backend.store);
  for (const register of routes) register(app, backend);
  if (webBuild) serveWebBuild(app, webBuild);

  app.addHook('onClose', async () => {
    backend.timers.clear();
    stateFile?.close();
    backend.files.close();
  });
  return { app, backend };
}
