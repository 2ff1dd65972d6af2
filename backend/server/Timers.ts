/** Things that happen later on the server; a reset or the end of the server calls them off. */
export class Timers {
  private readonly running = new Set<NodeJS.Timeout>();
  private untilCleared = new AbortController();

  /** For work that goes on in the background. */
  get signal() {
    return this.untilCleared.signal;
  }

  after(ms: number, run: () => void) {
    const timer = setTimeout(() => {
      this.running.delete(timer);
      run();
    }, ms);
    this.running.add(timer);
  }

  clear() {
    for (const timer of this.running) clearTimeout(timer);
    this.running.clear();
    this.untilCleared.abort();
    this.untilCleared = new AbortController();
  }
}
