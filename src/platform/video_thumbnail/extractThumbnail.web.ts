import { FRAME_AT, MOST_PIXELS, PATIENCE_MS, type ExtractThumbnail } from './extractThumbnailType';

export const extractThumbnail: ExtractThumbnail = async source => {
  const isFile = typeof source !== 'string';
  const address = isFile ? URL.createObjectURL(source) : source;
  const video = document.createElement('video');
  try {
    video.muted = true;
    video.preload = 'auto';
    video.src = address;
    await next(video, 'loadeddata');
    // Recorded files may not know their own length.
    const length = Number.isFinite(video.duration) ? video.duration : 0;
    video.currentTime = Math.min(FRAME_AT / 1000, length / 2);
    await next(video, 'seeked');
    return await draw(video);
  } finally {
    video.removeAttribute('src');
    video.load();
    if (isFile) URL.revokeObjectURL(address);
  }
};

const next = (video: HTMLVideoElement, event: 'loadeddata' | 'seeked') =>
  new Promise<void>((resolve, reject) => {
    const fail = (reason: string) => () => reject(new Error(`No picture of the video: ${reason}`));
    const timer = setTimeout(fail('it does not load'), PATIENCE_MS);
    const settle = (end: () => void) => () => {
      clearTimeout(timer);
      end();
    };
    video.addEventListener(event, settle(resolve), { once: true });
    video.addEventListener('error', settle(fail('it cannot be played')), { once: true });
  });

async function draw(video: HTMLVideoElement) {
  const { videoWidth, videoHeight } = video;
  const scale = Math.min(1, MOST_PIXELS / Math.max(videoWidth, videoHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(videoWidth * scale);
  canvas.height = Math.round(videoHeight * scale);
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  const type = 'image/jpeg';
  const blob = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type, 0.9));
  if (!blob) throw new Error('No picture of the video: it has none');
  return new File([blob], 'thumbnail.jpeg', { type });
}
