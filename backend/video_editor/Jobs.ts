import type { FastifyInstance } from 'fastify';

type Work = (signal: AbortSignal) => Promise<void>;

/**
 * Long work that somebody polls for, one after the other: each takes all cores. After a restart of the
 * server the next poll begins it anew.
 */
export class Jobs {
  private readonly known = new Set<string>();
  private readonly waiting: (() => Promise<void>)[] = [];
  private readonly end = new AbortController();
  private isRunning = false;

  constructor(app: FastifyInstance) {
    app.addHook('onClose', async () => this.end.abort());
  }

  /** Does nothing while the same job waits or runs. */
  start(id: string, work: Work, onFail: () => void) {
    if (this.known.has(id)) return;
    this.known.add(id);
    this.waiting.push(async () => {
      try {
        await work(this.end.signal);
      } catch (error) {
        if (this.end.signal.aborted) return;
        console.error(`"${id}" has failed:`, error);
        onFail();
      } finally {
        this.known.delete(id);
      }
    });
    void this.next();
  }

  private async next() {
    if (this.isRunning || this.end.signal.aborted) return;
    const job = this.waiting.shift();
    if (!job) return;
    this.isRunning = true;
    await job();
    this.isRunning = false;
    void this.next();
  }
}
