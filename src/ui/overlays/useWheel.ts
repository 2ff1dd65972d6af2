/** Phones have no wheel. */
export function useWheel(_leave: (() => void) | undefined) {}
