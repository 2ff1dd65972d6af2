/** Only a browser can close or reload the app under the user's hands. */
export function askBeforeLeaving(_isUnsaved?: () => boolean): () => void {
  return () => undefined;
}
