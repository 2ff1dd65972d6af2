/** Whole percentages that add up to 100: the largest remainders are rounded up. */
export function calculatePercentages(counts: Record<string, number>) {
  const keys = Object.keys(counts);
  const total = keys.reduce((sum, key) => sum + counts[key], 0);
  const shares = keys.map(key => {
    const exact = total === 0 ? 0 : (counts[key] / total) * 100;
    return { key, whole: Math.floor(exact), remainder: exact - Math.floor(exact) };
  });
  const missing = total === 0 ? 0 : 100 - shares.reduce((sum, { whole }) => sum + whole, 0);
  const roundedUp = new Set(
    [...shares]
      .sort((one, other) => other.remainder - one.remainder)
      .slice(0, missing)
      .map(({ key }) => key),
  );
  const roundedPercentages: Record<string, number> = Object.fromEntries(
    shares.map(({ key, whole }) => [key, whole + (roundedUp.has(key) ? 1 : 0)]),
  );
  return { roundedPercentages, total };
}
