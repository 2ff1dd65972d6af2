import type { FastifyInstance } from 'fastify';
import type { Outbox } from '../dev/Outbox';
import type { RequestLog } from '../dev/RequestLog';
import type { Rules } from '../dev/Rules';
import type { MediaFiles } from '../store/MediaFiles';
import type { Store } from '../store/Store';
import type { Timers } from './Timers';

/** What every route gets. */
export interface Backend {
  store: Store;
  files: MediaFiles;
  outbox: Outbox;
  timers: Timers;
  requestLog: RequestLog;
  rules: Rules;
}

export type RegisterRoutes = (app: FastifyInstance, backend: Backend) => void;
