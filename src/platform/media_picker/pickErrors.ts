/** The system keeps the camera from the app. Browsers have an error of the same name. */
export class NotAllowedError extends Error {
  name = 'NotAllowedError';
}

/** Damaged, or of a kind that the system doesn't know. */
export class UnreadablePicture extends Error {
  name = 'UnreadablePicture';
}
