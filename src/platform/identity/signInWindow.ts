/** Phones show the provider's page in a sheet of the system, which closes by itself. */
export function closeSignInWindow() {}
