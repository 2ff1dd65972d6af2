/** Things that happen later on the server; a reset or the end of the server calls them off. */
export class Timers {
  private readonly running = new Set<NodeJS.Timeout>();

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
  }
}
