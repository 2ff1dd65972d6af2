import type { Timers } from '../server/Timers';

type Work = (signal: AbortSignal) => Promise<void>;

/**
 * Long work that somebody polls for, one after the other: each takes all cores. After a restart of the
 * server the next poll begins it anew.
 */
export class Jobs {
  private readonly known = new Set<string>();
  private readonly waiting: (() => Promise<void>)[] = [];
  private isRunning = false;

  constructor(private readonly timers: Timers) {}

  /** Does nothing while the same job waits or runs. */
  start(id: string, work: Work, onFail: () => void) {
    if (this.known.has(id)) return;
    this.known.add(id);
    const { signal } = this.timers;
    this.waiting.push(async () => {
      try {
        if (!signal.aborted) await work(signal);
      } catch (error) {
        // What it was for is gone.
        if (signal.aborted) return;
        console.error(`"${id}" has failed:`, error);
        onFail();
      } finally {
        this.known.delete(id);
      }
    });
    void this.next();
  }

  private async next() {
    if (this.isRunning) return;
    const job = this.waiting.shift();
    if (!job) return;
    this.isRunning = true;
    await job();
    this.isRunning = false;
    void this.next();
  }
}
