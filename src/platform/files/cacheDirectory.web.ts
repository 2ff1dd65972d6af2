/** A browser has no folders of its own. */
export const cacheDirectory = '';
