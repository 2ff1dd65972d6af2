import { spawn } from 'node:child_process';
import type { ChildProcess } from 'node:child_process';
import { createInterface } from 'node:readline';
import { setTimeout } from 'node:timers/promises';
import type { LoggedRequest } from '../../backend/dev/RequestLog';
import type { Rule } from '../../backend/dev/Rules';

type StateRecord = Record<string, unknown>;

/** A backend of its own for each worker, and its control routes. */
export class LocalBackend {
  private constructor(
    readonly url: string,
    private readonly process: ChildProcess,
  ) {}

  static async start() {
    const server = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
      env: { ...process.env, PORT: '0', DATA: '', APP_URL: undefined, HOST: undefined },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const url = await new Promise<string>((resolve, reject) => {
      createInterface(server.stdout).on('line', line => {
        if (line.startsWith('ready ')) resolve(line.slice('ready '.length));
      });
      server.once('exit', code => reject(new Error(`The backend ended with ${code}.`)));
    });
    return new LocalBackend(url, server);
  }

  stop() {
    this.process.kill();
  }

  /** Empties state, rules and log, then fills in "demo" or "empty". */
  reset(scenario: string) {
    return this.send('POST', 'reset', { scenario });
  }

  /** Delays, fails or cuts off the next matching requests. */
  rule(rule: Rule) {
    return this.send('POST', 'rules', rule) as Promise<{ id: number }>;
  }

  /**
   * Keeps matching answers back until the journey lets them go: `await letGo()`. This waits for the
   * first of them, as the app may show a change before it has asked for it.
   */
  async hold(rule: Rule) {
    const { id } = await this.rule({ delayMs: 100_000, ...rule });
    return async () => {
      const end = Date.now() + 30_000;
      while ((await this.send('GET', `rules/${id}`)).held === 0) {
        if (Date.now() > end) throw new Error(`Nothing came to be held back at ${rule.path}.`);
        await setTimeout(50);
      }
      await this.send('DELETE', `rules/${id}`);
    };
  }

  dropRules() {
    return this.send('DELETE', 'rules');
  }

  /** What becomes of the next videos: `plan({ subtitles: [[500, 'not_applicable']] })`, in ms. */
  plan(steps: object) {
    return this.send('PUT', 'processing', steps);
  }

  /** What the app has asked for so far, oldest first: `requests('POST', '/api/events/')`. */
  async requests(method?: string, path?: string) {
    const { requests } = (await this.send('GET', 'requests')) as { requests: LoggedRequest[] };
    return requests.filter(
      request => (!method || request.method === method) && (!path || request.path === path),
    );
  }

  /** What the app has told of its use. A request that has only just begun has no body yet. */
  async reports(path = '/api/events/') {
    const requests = await this.requests('POST', path);
    return requests.flatMap(({ body }) => (body ? [body as { event: string } & StateRecord] : []));
  }

  /** Records as the API sends them, by collection and id. */
  state() {
    return this.send('GET', 'state') as Promise<Record<string, Record<string, StateRecord>>>;
  }

  changeState(changes: Record<string, Record<string, StateRecord | null>>) {
    return this.send('PATCH', 'state', changes);
  }

  async signIn(email: string) {
    return ((await this.send('POST', 'sign-in', { email })) as { token: string }).token;
  }

  async outbox() {
    const { messages } = (await this.send('GET', 'outbox')) as {
      messages: Record<string, string>[];
    };
    return messages;
  }

  private async send(method: string, route: string, body?: object) {
    const response = await fetch(`${this.url}/__dev/${route}`, {
      method,
      headers: body && { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    const answer = await response.json();
    if (!response.ok) throw new Error(`${method} /__dev/${route}: ${answer.message}`);
    return answer;
  }
}
