/** What a camera or a microphone sends. Browsers hide them from pages without https as if there were none. */
export async function openStream(wanted: MediaStreamConstraints) {
  if (!isSecureContext) throw new DOMException('The page has no https.', 'SecurityError');
  return navigator.mediaDevices.getUserMedia(wanted);
}
