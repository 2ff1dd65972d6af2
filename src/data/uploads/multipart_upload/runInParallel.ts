/**
 * Runs the operation for all items, so many at once, and gives the results in their order. After a
 * failure no further item is begun.
 */
export async function runInParallel<Item, Result>(
  items: readonly Item[],
  workers: number,
  run: (item: Item, index: number) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = [];
  let next = 0;
  const work = async () => {
    while (next < items.length) {
      const index = next;
      next += 1;
      try {
        results[index] = await run(items[index], index);
      } catch (error) {
        next = items.length;
        throw error;
      }
    }
  };
  await Promise.all(Array.from({ length: Math.min(workers, items.length) }, work));
  return results;
}
