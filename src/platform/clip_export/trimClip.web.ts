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

const event = (target: EventTarget, name: string) =>
  new Promise((resolve, reject) => {
    target.addEventListener(name, resolve, { once: true });
    target.addEventListener('error', () => reject(new Error('The video can’t be read.')), {
      once: true,
    });
  });

/** What is said in the clip stays easy to follow. */
const MUSIC_VOLUME = 0.4;

/** Browsers can only play the part and write down what they show, so it takes as long as the part. */
const record: TrimClip = async (address, start, end, { onProgress, signal, music }) => {
  const video = document.createElement('video') as Capturing;
  const sound = new AudioContext();
  const track = music ? new Audio(music) : undefined;
  try {
    video.src = address;
    video.playsInline = true;
    await event(video, 'loadeddata');
    video.currentTime = start;
    await event(video, 'seeked');

    // The sound goes into the file, not to the loudspeakers.
    const target = sound.createMediaStreamDestination();
    sound.createMediaElementSource(video).connect(target);
    if (track) {
      const quieter = new GainNode(sound, { gain: MUSIC_VOLUME });
      sound.createMediaElementSource(track).connect(quieter).connect(target);
      await event(track, 'canplaythrough');
    }
    await sound.resume();
    const picture = (video.captureStream ?? video.mozCaptureStream)!.call(video).getVideoTracks();
    const stream = new MediaStream([...picture, ...target.stream.getAudioTracks()]);

    const recording = await new Promise<Blob>((resolve, reject) => {
      const writer = recordStream(stream, resolve);
      const look = () => {
        onProgress(Math.min(1, (video.currentTime - start) / (end - start)));
        if (video.currentTime >= end || video.ended) finish();
      };
      // Timers go on in a hidden tab, frames don't.
      const timer = setInterval(look, 40);
      const finish = () => {
        clearInterval(timer);
        video.pause();
        track?.pause();
        writer.stop();
      };
      signal.addEventListener('abort', () => {
        finish();
        reject(new Error('The export was given up.'));
      });
      Promise.all([video.play(), track?.play()]).catch(error => {
        finish();
        reject(error as Error);
      });
    });
    return addressOfFile(recording);
  } finally {
    track?.removeAttribute('src');
    video.removeAttribute('src');
    video.load();
    void sound.close();
  }
};

export const trimClip: TrimClip | null = canCapture() ? record : null;
