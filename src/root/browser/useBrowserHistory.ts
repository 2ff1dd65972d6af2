/** Phones have a back key of their own. */
export function useBrowserHistory(_isSignedIn: boolean) {}
