/** One sound at a time. Failures are silent, as nobody waits for them. */
export interface SoundPlayer {
  /** Ends the one before. `from` in seconds. */
  play(uri: string, from?: number): void;
  stop(): void;
}
