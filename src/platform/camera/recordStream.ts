/** Both ends of what a browser can write; the server makes everything else of it. */
const TYPES = ['video/webm;codecs=vp8,opus', 'video/webm', 'video/mp4'];

/** Ten minutes stay well below what may be uploaded. */
const BITS_PER_SECOND = 2_500_000;

/** Writes a browser's stream into a file until it is stopped. */
export function recordStream(stream: MediaStream, onRecorded: (recording: Blob) => void) {
  const type = TYPES.find(each => MediaRecorder.isTypeSupported(each));
  const recorder = new MediaRecorder(stream, {
    mimeType: type,
    videoBitsPerSecond: BITS_PER_SECOND,
  });
  const pieces: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => pieces.push(data));
  recorder.addEventListener('stop', () =>
    onRecorded(new Blob(pieces, { type: recorder.mimeType.split(';')[0] })),
  );
  recorder.start(1000);
  return {
    stop() {
      if (recorder.state !== 'inactive') recorder.stop();
    },
  };
}
