/** Starts the operation at its first use; every use gets that one outcome. */
export function getPromiseSingleton<Result>(operation: () => Promise<Result>) {
  let outcome: Promise<Result> | undefined;
  return () => (outcome ??= operation());
}
