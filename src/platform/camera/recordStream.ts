import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** Something is being recorded: whatever can wait must not come between people and the button that ends it. */
export const isRecording = sharedValue(false);

/** Both ends of what a browser can write; the server makes everything else of it. */
const TYPES = {
  video: ['video/webm;codecs=vp8,opus', 'video/webm', 'video/mp4'],
  audio: ['audio/webm;codecs=opus', 'audio/webm', 'audio/mp4'],
};

/** Ten minutes stay well below what may be uploaded. */
const BITS_PER_SECOND = 2_500_000;

/**
 * Writes a browser's stream into a file until it is stopped. Busy machines begin late: the first `onPiece` says
 * that something is written, and nobody gets an empty file.
 */
export function recordStream(
  stream: MediaStream,
  onRecorded: (recording: Blob) => void,
  onPiece: (piece: Blob) => void = () => undefined,
) {
  const kind = stream.getVideoTracks().length > 0 ? 'video' : 'audio';
  const type = TYPES[kind].find(each => MediaRecorder.isTypeSupported(each));
  const recorder = new MediaRecorder(stream, {
    mimeType: type,
    videoBitsPerSecond: BITS_PER_SECOND,
  });
  const pieces: Blob[] = [];
  let isEnding = false;
  recorder.addEventListener('dataavailable', ({ data }) => {
    if (!data.size) return;
    pieces.push(data);
    onPiece(data);
    if (isEnding && recorder.state === 'recording') recorder.stop();
  });
  recorder.addEventListener('stop', () => {
    isRecording.set(false);
    onRecorded(new Blob(pieces, { type: recorder.mimeType.split(';')[0] }));
  });
  recorder.start(250);
  isRecording.set(true);
  return {
    stop() {
      isEnding = true;
      if (pieces.length && recorder.state !== 'inactive') recorder.stop();
    },
  };
}
