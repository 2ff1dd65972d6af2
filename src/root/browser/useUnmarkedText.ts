/** Phones mark text by a long press. */
export function useUnmarkedText() {}
