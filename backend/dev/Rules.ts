import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { Refusal } from '../server/Refusal';
import { isRecord } from '../server/input';
import type { RequestLog } from './RequestLog';

export interface Rule {
  method?: string;
  /** "*" is one segment, "**" the rest. */
  path: string;
  query?: Record<string, string>;
  /** So many matching requests pass first. */
  skip?: number;
  /** Absent: for ever. */
  times?: number;
  delayMs?: number;
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** Cuts the connection instead of answering; with "answer" only after the call has done its work. */
  drop?: boolean | 'answer';
}

interface ActiveRule extends Rule {
  id: number;
  pattern: RegExp;
  toSkip: number;
  left: number;
  /** Ends the waits that this rule has begun. */
  release: Set<() => void>;
}

const KEYS = 'method path query skip times delayMs status headers body drop'.split(' ');

/** Slow, failing and lost answers on demand. */
export class Rules {
  private active: ActiveRule[] = [];
  private lastId = 0;

  add(rule: Rule) {
    check(rule);
    const id = ++this.lastId;
    this.active.unshift({
      ...rule,
      id,
      pattern: patternOf(rule.path),
      toSkip: rule.skip ?? 0,
      left: rule.times ?? Infinity,
      release: new Set(),
    });
    return id;
  }

  /** Answers that a forgotten rule holds back go out at once. */
  remove(id?: number) {
    const gone = this.active.filter(rule => id === undefined || rule.id === id);
    this.active = this.active.filter(rule => !gone.includes(rule));
    for (const rule of gone) for (const release of rule.release) release();
    return gone.length > 0;
  }

  /** How many answers it holds back just now. */
  heldBy(id: number) {
    return this.active.find(rule => rule.id === id)?.release.size ?? 0;
  }

  apply(app: FastifyInstance, requestLog: RequestLog) {
    app.addHook('preHandler', async (request, reply) => {
      const rule = this.take(request);
      if (!rule) return;
      if (rule.delayMs) await wait(rule.delayMs, rule);
      if (rule.drop === 'answer') cutAnswer(reply);
      else if (rule.drop) {
        requestLog.noteEnd(request, null);
        reply.hijack();
        request.raw.socket.destroy();
        return;
      }
      if (rule.headers) reply.headers(rule.headers);
      if (rule.status || rule.body !== undefined) return answer(reply, rule);
    });
  }

  private take(request: FastifyRequest) {
    const [path, query] = request.url.split('?');
    if (path.startsWith('/__dev')) return;
    const asked = new URLSearchParams(query);
    for (const rule of this.active) {
      if (!fits(rule, request.method, path, asked) || rule.left <= 0) continue;
      if (rule.toSkip > 0) {
        rule.toSkip -= 1;
        continue;
      }
      rule.left -= 1;
      return rule;
    }
  }
}

/** Browsers send a call again by themselves unless the answer has begun. */
function cutAnswer({ raw }: FastifyReply) {
  raw.end = () => {
    raw.flushHeaders();
    raw.socket?.end();
    return raw;
  };
}

const fits = (rule: ActiveRule, method: string, path: string, query: URLSearchParams) =>
  (!rule.method || rule.method.toUpperCase() === method) &&
  rule.pattern.test(path) &&
  Object.entries(rule.query ?? {}).every(([name, value]) => query.get(name) === String(value));

/** A closing slash makes no difference. */
function patternOf(path: string) {
  const segments = path.replace(/\/$/, '').split('/').slice(1);
  const source = segments.map(segment => {
    if (segment === '**') return '(/.*)?';
    const literal = segment.replace(/[.+?^${}()|[\]\\*]/g, '\\$&');
    return `/${literal.replaceAll('\\*', '[^/]+')}`;
  });
  return new RegExp(`^${source.join('')}/?$`);
}

function wait(ms: number, rule: ActiveRule) {
  return new Promise<void>(resolve => {
    const end = () => {
      clearTimeout(timer);
      rule.release.delete(end);
      resolve();
    };
    const timer = setTimeout(end, ms);
    rule.release.add(end);
  });
}

function answer(reply: FastifyReply, { status, body }: Rule) {
  reply.status(status || 200);
  if (typeof body === 'string') {
    if (!reply.hasHeader('content-type')) reply.type('text/plain; charset=utf-8');
    return reply.send(body);
  }
  if (body === undefined) return reply.send();
  return reply.type('application/json; charset=utf-8').send(JSON.stringify(body));
}

function check(rule: Rule) {
  if (typeof rule.path !== 'string' || !/^\/[^?]*$/.test(rule.path)) {
    throw new Refusal(400, 'A rule needs a "path" that begins with "/" and has no query.');
  }
  const unknown = Object.keys(rule).find(key => !KEYS.includes(key));
  if (unknown) throw new Refusal(400, `A rule has no "${unknown}", only: ${KEYS.join(', ')}.`);
  for (const key of ['skip', 'times', 'delayMs', 'status'] as const) {
    const value = rule[key] ?? 0;
    if (!(Number.isInteger(value) && value >= 0)) {
      throw new Refusal(400, `"${key}" has to be a whole number.`);
    }
  }
  for (const key of ['query', 'headers'] as const) {
    if (!isRecord(rule[key] ?? {})) {
      throw new Refusal(400, `"${key}" has to be an object of texts.`);
    }
  }
}
