/** No native editor starts a root in a browser: ours shows the screen itself. */
export function registerMusicLibrary() {}
