/**
 * The length of a browser's video in seconds. Recorded files don't know theirs before their end has
 * been looked for.
 */
export async function lengthOf(video: HTMLVideoElement): Promise<number> {
  if (video.duration !== Infinity) return video.duration || 0;
  await new Promise<void>(resolve => {
    const look = () => {
      if (video.duration === Infinity) return;
      video.removeEventListener('durationchange', look);
      resolve();
    };
    video.addEventListener('durationchange', look);
    video.currentTime = 1e9;
  });
  const { duration } = video;
  video.currentTime = 0;
  return duration;
}
