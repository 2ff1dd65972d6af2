/** Phones have no Escape key. */
export function useEscape(_leave: (() => void) | undefined) {}
export function pressEscape(_event: unknown) {}
