/** Phones have neither wheel nor keys. */
export function useLeaveOn(_event: 'wheel' | 'keydown', _leave: (() => void) | undefined) {}
