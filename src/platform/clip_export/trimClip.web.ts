import { recordStream } from '@/platform/camera/recordStream';
import { addressOfFile } from '@/platform/files/fileAddress';
import type { TrimClip } from './trimClipType';

type Capturing = HTMLVideoElement & {
  captureStream?: () => MediaStream;
  mozCaptureStream?: () => MediaStream;
};

const canCapture = () => {
  const video = document.createElement('video') as Capturing;
  return Boolean(video.captureStream ?? video.mozCaptureStream) && 'MediaRecorder' in globalThis;
};

/** Nothing may stand still for longer: some files neither load nor fail. */
const PATIENCE_MS = 30_000;

/** Shows its present place; it may have done so before anybody asked. */
const ready = (medium: HTMLMediaElement) =>
  new Promise<void>((resolve, reject) => {
    const fail = () => reject(new Error('The video or its music can’t be read.'));
    const timer = setTimeout(fail, PATIENCE_MS);
    const look = () => {
      if (medium.error) fail();
      else if (medium.readyState < medium.HAVE_CURRENT_DATA || medium.seeking) return;
      clearTimeout(timer);
      resolve();
    };
    for (const event of ['loadeddata', 'seeked', 'error']) medium.addEventListener(event, look);
    look();
  });

/** What is said in the clip stays easy to follow. */
const MUSIC_VOLUME = 0.4;

/** Browsers can only play the part and write down what they show, so it takes as long as the part. */
const record: TrimClip = async (address, start, end, { onProgress, signal, music }) => {
  const video = document.createElement('video') as Capturing;
  const sound = new AudioContext();
  const track = music ? new Audio(music) : undefined;
  let timer: ReturnType<typeof setInterval> | undefined;
  let writer: ReturnType<typeof recordStream> | undefined;
  try {
    video.src = address;
    video.playsInline = true;
    await ready(video);
    video.currentTime = start;
    await ready(video);

    // The sound goes into the file, not to the loudspeakers.
    const target = sound.createMediaStreamDestination();
    sound.createMediaElementSource(video).connect(target);
    if (track) {
      const quieter = new GainNode(sound, { gain: MUSIC_VOLUME });
      sound.createMediaElementSource(track).connect(quieter).connect(target);
      await ready(track);
    }
    const picture = (video.captureStream ?? video.mozCaptureStream)!.call(video).getVideoTracks();
    const stream = new MediaStream([...picture, ...target.stream.getAudioTracks()]);
    signal.throwIfAborted();

    const recording = await new Promise<Blob>((resolve, reject) => {
      writer = recordStream(stream, resolve);
      const moved = { at: Date.now(), to: start };
      const look = () => {
        const { currentTime, ended } = video;
        if (currentTime !== moved.to) Object.assign(moved, { at: Date.now(), to: currentTime });
        if (Date.now() - moved.at > PATIENCE_MS) reject(new Error('The export stands still.'));
        onProgress(Math.min(1, (currentTime - start) / (end - start)));
        if (currentTime < end && !ended) return;
        video.pause();
        track?.pause();
        writer?.stop();
      };
      // Timers go on in a hidden tab, frames don't.
      timer = setInterval(look, 40);
      signal.addEventListener('abort', () => reject(new Error('The export was given up.')));
      Promise.all([sound.resume(), video.play(), track?.play()]).catch(reject);
    });
    return addressOfFile(recording);
  } finally {
    clearInterval(timer);
    writer?.stop();
    track?.pause();
    track?.removeAttribute('src');
    video.removeAttribute('src');
    video.load();
    void sound.close();
  }
};

export const trimClip: TrimClip | null = canCapture() ? record : null;
