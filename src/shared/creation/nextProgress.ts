/** A simulated upload: steady at first, then ever slower, and after 100 from the start again. */
export function nextProgress(progress: number) {
  if (progress < 80) return progress + 1;
  if (progress < 90) return progress + 4 / progress;
  if (progress < 100) return progress + 2 / progress;
  return 0;
}
