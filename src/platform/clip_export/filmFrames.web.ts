import type { FilmFrames } from './filmFramesType';

const HEIGHT = 96;

export const filmFrames: FilmFrames = async (address, duration, count) => {
  const video = document.createElement('video');
  const canvas = document.createElement('canvas');
  const wait = (name: string) =>
    new Promise((resolve, reject) => {
      video.addEventListener(name, resolve, { once: true });
      video.addEventListener('error', reject, { once: true });
    });
  const frames: string[] = [];
  try {
    video.muted = true;
    video.src = address;
    await wait('loadeddata');
    canvas.height = HEIGHT;
    canvas.width = Math.round((HEIGHT * video.videoWidth) / (video.videoHeight || 1));
    for (let index = 0; index < count && canvas.width; index += 1) {
      video.currentTime = ((index + 0.5) * duration) / count;
      await wait('seeked');
      canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
      frames.push(canvas.toDataURL('image/jpeg', 0.7));
    }
    return frames;
  } finally {
    video.removeAttribute('src');
    video.load();
  }
};
