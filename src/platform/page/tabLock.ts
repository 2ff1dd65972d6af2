/** A phone runs the app once. */
export const holdLock = (_name: string) => () => undefined;

export const isLockHeld = async (_name: string) => false;
