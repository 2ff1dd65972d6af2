/** Phones have an editor of the system's; its place among the routes stays empty. */
export const VideoEditor = () => null;
export const ExistingVideos = () => null;
