import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '../server/input';
import { isPageRequest } from '../server/webBuild';

const KEPT = 20_000;
/** Of the bodies, as they were sent: parsed they take several times as much. */
const MOST_BYTES = 50 * 1024 * 1024;

export interface LoggedRequest {
  n: number;
  /** ms since 1970. */
  at: number;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: FastifyRequest['headers'];
  /** The parsed JSON or else text; null for raw bytes, which are never kept. */
  body: unknown;
  parts: {
    name: string;
    filename: string | null;
    type: string | null;
    size: number;
    value: string | null;
  }[];
  /** Both null until the request is answered; a request that was cut off has no status. */
  status: number | null;
  ms: number | null;
}

/** What was asked of the server, for tests and for a look by hand. */
export class RequestLog {
  private entries: LoggedRequest[] = [];
  private count = 0;
  private readonly withBodies: { entry: LoggedRequest; size: number }[] = [];
  private bytes = 0;
  private readonly ofRequest = new WeakMap<FastifyRequest, LoggedRequest>();

  after(n: number) {
    return this.entries.filter(entry => entry.n > n);
  }

  clear() {
    this.entries = [];
    this.withBodies.length = 0;
    this.bytes = 0;
  }

  /** The newest body stays; older ones go when all of them get too large. */
  private makeRoom(entry: LoggedRequest, size: number) {
    this.withBodies.push({ entry, size });
    this.bytes += size;
    while (this.bytes > MOST_BYTES && this.withBodies.length > 1) {
      const oldest = this.withBodies.shift()!;
      oldest.entry.body = null;
      this.bytes -= oldest.size;
    }
  }

  noteBody(request: FastifyRequest, body: unknown) {
    const entry = this.ofRequest.get(request);
    if (entry) entry.body = body;
  }

  noteEnd(request: FastifyRequest, status: number | null) {
    const entry = this.ofRequest.get(request);
    if (entry) Object.assign(entry, { status, ms: Date.now() - entry.at });
  }

  /** Before anything that may answer. */
  listen(app: FastifyInstance) {
    app.addHook('onRequest', async request => {
      const [path, query] = request.url.split('?');
      if (path.startsWith('/__dev') || isPageRequest(request)) return;
      const entry: LoggedRequest = {
        n: ++this.count,
        at: Date.now(),
        method: request.method,
        path,
        query: Object.fromEntries(new URLSearchParams(query)),
        headers: request.headers,
        body: null,
        parts: [],
        status: null,
        ms: null,
      };
      this.ofRequest.set(request, entry);
      this.entries.push(entry);
      if (this.entries.length > KEPT) this.entries.shift();
    });
    app.addHook('onResponse', async (request, reply) => this.noteEnd(request, reply.statusCode));
  }

  /** Once bodies and forms are read. */
  listenToBodies(app: FastifyInstance) {
    app.addHook('preHandler', async request => {
      const entry = this.ofRequest.get(request);
      if (!entry) return;
      const { body } = request;
      const isStream = isRecord(body) && 'pipe' in body && typeof body.pipe === 'function';
      entry.body = request.isMultipart() || isStream ? null : (body ?? null);
      if (entry.body) this.makeRoom(entry, Number(request.headers['content-length'] ?? 0));
      entry.parts = request.form.map(({ name, filename, type, size, value }) => {
        return { name, filename, type, size, value };
      });
    });
  }
}
