/** The system keeps the camera from the app. Browsers have an error of the same name. */
export class NotAllowedError extends Error {
  name = 'NotAllowedError';
}

export class EmptyFile extends Error {
  name = 'EmptyFile';
}

export class DamagedFile extends Error {
  name = 'DamagedFile';
}

/** Damaged, or of a kind that the system doesn't know. */
export class UnreadablePicture extends Error {
  name = 'UnreadablePicture';
}
