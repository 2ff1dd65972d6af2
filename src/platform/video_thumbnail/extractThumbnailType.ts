/**
 * Makes a picture of a local video: on phones the address of the picture, in browsers its file. Both
 * can be uploaded with `uploadPickedImage`. Fails for what can't be played.
 */
export type ExtractThumbnail = (video: string | File) => Promise<string | File>;

/** ms into the video: the very first frame is often black. */
export const FRAME_AT = 500;

/** Some files neither load nor fail. */
export const PATIENCE_MS = 15_000;

/** Enough for a cover. */
export const MOST_PIXELS = 1080;
