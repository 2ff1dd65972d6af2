/** Screen readers of phones begin a new screen by themselves. */
export function useHeadingFocus() {}
