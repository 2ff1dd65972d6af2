/** Ends a command with one clear sentence: what is wrong and the way out. */
export function giveUp(reason: unknown): never {
  console.error(`\n${reason instanceof Error ? reason.message : reason}`);
  process.exit(1);
}
