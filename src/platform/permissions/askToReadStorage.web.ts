/** Browsers hand over only what the user picks. */
export async function askToReadStorage(): Promise<void> {}
